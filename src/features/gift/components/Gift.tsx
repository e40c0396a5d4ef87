import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { ConfusedFlitt } from '#/assets/illustrations/ConfusedFlitt';
import { AppActions } from '#/core/app/appSlice';
import { useAppState } from '#/core/app/useAppState';
import { useHasBeen } from '#/core/components/useHasBeen';
import { useWhen } from '#/core/components/useWhen';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import type { GiftError } from '#/core/user/accountRequests';
import { selectGiftReward } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { Touchable } from '#/ui/button/Touchable';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { SheetDialog } from '#/ui/sheet/SheetDialog';
import { Portal } from '#/ui/sheet/SheetHost';
import { PS } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { OpeningBox, WaitingBox } from './giftBoxes';
import { GiftTexts, useGiftMessage } from './GiftTexts';

const { gift } = messages.app;

const EXPIRED = 'promotion_code_is_expired';
const REPORTED_STATES: Record<string, string | undefined> = {
  promotion_code_already_used: 'already_used',
  [EXPIRED]: 'expired',
};

const BOX = isSmallScreenHeight600 ? 250 : 350;
const FIGURE = isSmallScreenHeight600 ? 150 : 220;

type Props = { giftPromoCode: string | null; giftError?: GiftError | null };

/** A one-time gift over the whole screen: the box to tap, then what was in it. */
export function Gift({ giftPromoCode, giftError }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const reward = useSelect(selectGiftReward);
  const isInForeground = useAppState();
  const [isTapped, setIsTapped] = useState(false);
  const [trouble, setTrouble] = useState<string>();
  const giftMessage = useGiftMessage();
  const { run } = useRequest(UserActions.redeemGiftPromoCode, (won) => ({
    message: giftMessage(won ?? {}),
    icon: 'check',
    type: 'success',
  }));
  const errorCode = giftError?.errorCode;

  function reset() {
    dispatch(UserActions.validateGiftPromoCodeSuccess(null));
    dispatch(UserActions.redeemGiftPromoCodeError(null));
    dispatch(UserActions.redeemGiftPromoCodeSuccess(null));
    dispatch(AppActions.resetDeepLinkRedirect());
    return true;
  }

  const drop = useEffectEvent(reset);
  useEffect(() => backButton.subscribe(() => drop()), []);
  // Whoever leaves to look for a network comes back for it. Of that a popup has told, and the trouble has no text.
  const isWaiting = trouble !== undefined && !errorCode;
  const isSeen = useHasBeen(isInForeground);
  useWhen(!isInForeground, () => isWaiting || !isSeen || reset());

  useEffect(() => {
    if (!reward && !errorCode) return;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ONE_TIME_GIFT_OPEN, {
      state: REPORTED_STATES[errorCode ?? ''] ?? (reward ? 'unlocked' : ''),
      coins: reward?.points ?? 0,
      cash: reward?.cash ?? 0,
    });
  }, [reward, errorCode]);

  /** Unless that was the service's verdict on the gift, the box can be tapped again. */
  function closeBox(refusal: unknown) {
    const { isCancelled, message } = readRefusal(refusal);
    if (isCancelled) return;
    setIsTapped(false);
    setTrouble(message);
  }

  function open() {
    if (!giftPromoCode) return;
    setIsTapped(true);
    setTrouble(undefined);
    run(giftPromoCode).catch(closeBox);
  }

  function picture() {
    if (errorCode === EXPIRED) return <ConfusedFlitt width={FIGURE} height={FIGURE} />;
    if (reward || errorCode) return <OpeningBox size={BOX} isEmpty={!reward} />;
    return (
      <Touchable accessibilityLabel={text(gift.infoTapBox)} activeOpacity={0.9} onPress={open}>
        <WaitingBox size={BOX} />
      </Touchable>
    );
  }

  return (
    <Portal>
      <View style={[StyleSheet.absoluteFill, styles.window, { paddingTop: top, paddingBottom: bottom }]}>
        <SheetDialog label={text(gift.giftTitle)} onEscape={reset}>
          <ScrollContainer contentContainerStyle={styles.content}>
            <GiftTexts reward={reward} error={giftError} trouble={trouble} isTapped={isTapped} />
            <View style={styles.stage}>{picture()}</View>
            <PS style={styles.footnote}>{text(gift.rewardOpenedOnce)}</PS>
            <Button variant={BUTTON_VARIANTS.TERTIARY} onPress={() => IntercomService.openGiftArticle()}>
              {text(gift.needHelp)}
            </Button>
          </ScrollContainer>
          <CircleIconButton
            styleWrapper={styles.close}
            iconStyle={styles.cross}
            onPress={() => {
              reset();
              navigate(DASHBOARD);
            }}
          />
        </SheetDialog>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  window: { backgroundColor: colors.BACKGROUND_WHITE },
  content: {
    flexGrow: 1,
    gap: sizes.SPACING_XXS,
    paddingHorizontal: sizes.SPACING_M,
    paddingTop: isSmallScreenHeight600 ? 40 : 96,
    paddingBottom: sizes.SPACING_S,
  },
  stage: { flexGrow: 1, ...centred },
  footnote: { textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
  close: { position: 'absolute', top: 4, right: 4, width: 50, height: 50, backgroundColor: 'transparent' },
  cross: { fontSize: 26, color: colors.TEXT_BLACK },
});
