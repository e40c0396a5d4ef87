import { StyleSheet, View } from 'react-native';
import { useMoney, type Amount } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Border } from '#/ui/layout/Border';
import { Icon } from '#/ui/picture/Icon';
import { FN, H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const { title, description, totalAmount, infoAlert } = messages.app.serviceFeeBlock;

type Props = {
  /** This and the threshold are in the base currency. */
  fee?: number;
  serviceFeeConditionValue?: Amount;
  /** As typed, in the user's money. */
  value?: Amount;
  /** The kind of payout account, for analytics. */
  type?: string;
};

export const getDisplayFee = (fee: number, feeEnabled: boolean) => (feeEnabled ? `-${fee}` : 0);

export function getDisplayValue(value: Amount, fee: number, feeEnabled: boolean) {
  if (!feeEnabled) return value;
  return fee > Number(value) ? 0 : (Number(value) - fee).toFixed(2);
}

/** What a withdrawal costs, and what is left of it. */
export function ServiceFeeBlock({ fee = 0, value = 0, serviceFeeConditionValue = 0, type }: Props) {
  const text = useText();
  const money = useMoney();
  const feeMoney = money.fromBaseRounded(fee);
  const feeEnabled = Number(value) < money.fromBase(serviceFeeConditionValue);
  const limit = { value: money.format(money.fromBaseRoundedUp(serviceFeeConditionValue)) };

  const explain = () =>
    alert(text(infoAlert.title), `${text(infoAlert.description1, limit)}\n\n${text(infoAlert.description2)}`, [
      { text: text(messages.app.commons.navigation.close), style: 'cancel' },
    ]);

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <AnalyticsTouchable
          onPress={explain}
          analyticsEvent={ANALYTICS_EVENTS.CLICK_REDEEM_SERVICE_FEE}
          analyticsEventPayload={{ type }}
          style={styles.row}
        >
          <PS>{text(title)}</PS>
          <Icon name="info" size={18} color={colors.TEXT_GREEN} />
        </AnalyticsTouchable>
        <PS color={feeEnabled ? colors.BRAND_RED : colors.TEXT_BLACK}>
          {money.format(getDisplayFee(feeMoney, feeEnabled))}
        </PS>
      </View>
      <FN color={colors.TEXT_GREY_LIGHT}>{text(description, limit)}</FN>
      <Border style={styles.line} />
      <View style={styles.row}>
        <H5 style={styles.label}>{text(totalAmount)}</H5>
        <H5>{money.format(getDisplayValue(value, feeMoney, feeEnabled))}</H5>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: sizes.SPACING_BASE, borderRadius: sizes.RADIUS_M, backgroundColor: colors.BACKGROUND_CARD_BLUE },
  row: { ...inRow, justifyContent: 'space-between', gap: sizes.SPACING_XXS },
  label: { flexShrink: 1 },
  line: { marginVertical: sizes.SPACING_S },
});
