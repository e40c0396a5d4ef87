import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Redeem } from '#/api/records/redeem';
import type { Voucher } from '#/api/records/voucher';
import { back } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { phonesOnly, silent } from '#/platform/screenReader';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { openWebLink } from '#/services/links/openWebLink';
import { askUser } from '#/ui/askUser';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FN, H6, Text } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { groupCode, offerLink } from '../../couponCode';
import { isInProgress } from '../../redeemsSelectors';
import { RedeemsActions } from '../../redeemsSlice';

const { app } = messages;
const { alertTitle, alertDescription, alertMarkButton } = app.unusedRedeemsList.markAsDone;
const { explanation, explanationCoupon } = app.voucher.countdown;

type Props = { voucherData: Voucher; redeemData: Redeem };

/** The code to show at the till, or the way to the partner's offer, and the button for when it is used. */
export function VyRedeemCountdown({ voucherData, redeemData }: Props) {
  const text = useText();
  const navigation = useNavigation();
  const usage = useRequest(RedeemsActions.markAsDoneRedeem);
  const markAsDoneInProgress = useSelect(isInProgress);
  const [isConfirming, setIsConfirming] = useState(false);
  const [isLinkDead, setIsLinkDead] = useState(false);

  const { couponMethod, couponButtonTitle, couponButtonUrl, textAfterRedeem, showBarcode } = voucherData;
  const { id, used, interleavedCode: code } = redeemData;
  const hasOfferLink = Boolean(couponButtonTitle && couponButtonUrl) && couponMethod === 'url' && !isLinkDead;
  const shownCode = code && (voucherData.showSpaceBetweenSymbols ?? true) ? groupCode(code) : code;
  const label = text(app.coupon.codeContainer.label);

  /** Whoever has paid for the coupon gets its code, should the shop's address be good for nothing. */
  async function openOffer() {
    if (!(await openWebLink(offerLink(couponButtonUrl, code!)))) setIsLinkDead(true);
  }

  async function markAsUsed() {
    setIsConfirming(true);
    const isSure = await askUser(text(alertTitle), text(alertDescription), [
      { text: text(app.commons.navigation.cancel), style: 'cancel' },
      { text: text(alertMarkButton) },
    ]);
    setIsConfirming(false);
    if (!isSure) return;
    void usage.send({ voucherId: id });
    const report = { id, voucherTypeId: voucherData.id, brandId: voucherData.brand_id };
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VOUCHERS_MARK_AS_USED, report);
    if (navigation.isFocused()) back();
  }

  return (
    <View style={styles.block}>
      {code ? (
        <View style={showBarcode && styles.belowBarcode}>
          {hasOfferLink ? (
            <Button variant={BUTTON_VARIANTS.SECONDARY} iconLeft="link-out" iconLeftSize={25} onPress={openOffer}>
              {couponButtonTitle}
            </Button>
          ) : (
            <View style={styles.codeBox}>
              <H6 {...silent} color={colors.TEXT_GREY_LIGHT} style={styles.label}>
                {label}
              </H6>
              <Text
                {...phonesOnly({ role: 'heading', 'aria-label': `${label}: ${shownCode}` })}
                selectable
                type="header-1"
                style={styles.centred}
              >
                {shownCode}
              </Text>
            </View>
          )}
        </View>
      ) : null}
      <FN style={styles.centred}>{hasOfferLink ? text(explanationCoupon) : textAfterRedeem || text(explanation)}</FN>
      <Button
        isVisible={!used}
        variant={BUTTON_VARIANTS.SECONDARY}
        size={BUTTON_SIZE_TYPES.SMALL}
        inProgress={markAsDoneInProgress || isConfirming}
        styleWrapper={styles.button}
        onPress={() => void markAsUsed()}
      >
        {text(app.redeem.buttons.markAsDone)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: sizes.SPACING_BASE,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingVertical: sizes.SPACING_M,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  belowBarcode: { marginTop: 20 },
  codeBox: {
    alignItems: 'center',
    gap: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_XS,
    paddingVertical: sizes.SPACING_M,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  label: { textTransform: 'uppercase' },
  centred: { maxWidth: '100%', textAlign: 'center' },
  button: { alignSelf: 'center' },
});
