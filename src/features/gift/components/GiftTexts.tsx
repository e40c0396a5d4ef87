import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useSelect } from '#/core/store/useSelect';
import type { GiftError, GiftReward } from '#/core/user/accountRequests';
import { selectFirstName, selectLastName } from '#/core/user/userSelectors';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { LiveRegionContext } from '#/platform/screenReader/politeness';
import { H1, P, Text } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const { form, gift } = messages.app;

/** As long as the box takes to open. */
const SUSPENSE = 1500;

function lineFor({ cash, points }: GiftReward) {
  if (cash) return points ? gift.descCashPoints : gift.descCash;
  return points ? gift.descPoints : gift.WeGotGift;
}

/** Says what was in the box. */
export function useGiftMessage() {
  const text = useText();
  const money = useMoney();
  return (reward: GiftReward) =>
    text(lineFor(reward), { cash: money.format(money.fromBaseRounded(reward.cash ?? 0)), points: reward.points });
}

type Props = {
  reward?: GiftReward | null;
  error?: GiftError | null;
  /** Why the last tap has not opened the box. */
  trouble?: string;
  isTapped: boolean;
};

/** They vanish at the tap, and rise out of the box with the news. A refusal shows at once. */
export function GiftTexts({ reward, error, trouble, isTapped }: Props) {
  const text = useText();
  const giftMessage = useGiftMessage();
  const firstName = useSelect(selectFirstName);
  const lastName = useSelect(selectLastName);
  const isRising = isTapped && !error;

  const shown = useSharedValue(1);
  useEffect(() => {
    shown.set(isRising ? 0 : 1);
    if (isRising) shown.set(withDelay(SUSPENSE, withTiming(1, { duration: 400 })));
  }, [isRising, shown]);
  const risen = useAnimatedStyle(() => ({
    opacity: shown.value,
    transform: [{ translateY: 300 * (1 - shown.value) }, { scale: 0.2 + 0.8 * shown.value }],
  }));

  const hint = error?.errorCode ? form.error.unknown : gift.infoTapBox;
  const lastLine = error?.text || trouble || text(reward ? gift.infoBalance : hint);
  const isNameOfBox = lastLine === text(gift.infoTapBox);
  const greeting = reward ? text(gift.titleWoop) : text(gift.titleHey, { userName: firstName || lastName || '' });

  return (
    <Animated.View aria-live="polite" pointerEvents="none" style={[styles.block, risen]}>
      <LiveRegionContext value="polite">
        <H1 style={styles.line}>{error?.title || greeting}</H1>
        {!error?.errorCode && (
          <Text type="header-1" style={styles.line}>
            {giftMessage(reward ?? {})}
          </Text>
        )}
        <P {...(isNameOfBox && silent)} style={styles.hint}>
          {lastLine}
        </P>
      </LiveRegionContext>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  /** Room for the longer news, so that the box stays where it is. */
  block: { zIndex: 1, minHeight: isSmallScreenHeight600 ? 140 : 150 },
  line: { textAlign: 'center', ...(isSmallScreenHeight600 && { fontSize: 24, lineHeight: 28 }) },
  hint: { marginTop: sizes.SPACING_XS, textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
});
