import { StyleSheet, View } from 'react-native';
import { RECEIPT_FORM_MODES } from '#/core/constants';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useMoney } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { H3, H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { ReceiptErrorModal } from '../../components/ReceiptErrorModal';
import type { ReceiptHistoryRow } from '../../receiptHistory';
import { useReceiptSubmission } from '../../useReceiptSubmission';
import { canSubmit, offersRemoval, offersSubmit } from '../formRules';
import { formStyles } from '../formStyles';
import { receiptTotals } from '../../receiptTotals';
import type { FormMode, ReceiptDraft } from '../types';
import { RemoveReceiptButton } from './RemoveReceiptButton';

const { categories, summaryBlock } = messages.app.receiptForm;
const { curencies } = messages.app.commons;

export const SummaryItem = ({ icon, label, value }: { icon: IconName; label: string; value: string | number }) => (
  <View style={styles.item}>
    <Icon name={icon} size={24} color={colors.TEXT_BLACK} />
    <PS style={styles.label}>{label}</PS>
    <H5>{value}</H5>
  </View>
);

type Props = {
  formMode: FormMode;
  draft: ReceiptDraft;
  receiptData?: ReceiptHistoryRow;
  usedCouponTap?: boolean;
  onSumbit?: (draft: ReceiptDraft) => unknown;
};

/** What the receipt costs and brings, and the buttons that send and delete it. */
export function Summary({ formMode, draft, receiptData, usedCouponTap, onSumbit }: Props) {
  const text = useText();
  const money = useMoney();
  const { submit, isSubmitting, refusal, forgetRefusal } = useReceiptSubmission();
  const { coupons, price, cashback } = receiptTotals(draft.coupons);
  const [cash, coins] = [Number(cashback.cash), Number(cashback.points)];
  const earnings = [
    cash && money.format(money.fromBaseRounded(cash)),
    coins && `${coins} ${text(singleOrPlural(coins, curencies.point, curencies.points))}`,
  ];
  const hasButtons = formMode !== RECEIPT_FORM_MODES.VIEW || usedCouponTap;
  const onSubmitFunction = () => submit(draft.coupons, () => onSumbit?.(draft));

  return (
    <View style={formStyles.block}>
      <H3>{text(categories.summary)}</H3>
      <View style={[formStyles.card, styles.totals]}>
        <SummaryItem icon="coupon" label={text(summaryBlock.values.coupons.label)} value={coupons} />
        <SummaryItem icon="store" label={text(messages.app.dashboard.profile.points)} value={Number(price.points)} />
        <SummaryItem
          icon="money"
          label={text(summaryBlock.values.cashBack.label)}
          value={earnings.filter(Boolean).join(', ')}
        />
      </View>
      {offersSubmit(formMode, draft) && (
        <Button disabled={!canSubmit(formMode, draft)} inProgress={isSubmitting} onPress={onSubmitFunction}>
          {text(summaryBlock.buttons.submit)}
        </Button>
      )}
      {hasButtons && receiptData && offersRemoval(receiptData, draft.rejectionsData) && (
        <RemoveReceiptButton receiptId={receiptData._id} disabled={isSubmitting} />
      )}
      <ReceiptErrorModal refusal={refusal} onClose={forgetRefusal} />
    </View>
  );
}

const styles = StyleSheet.create({
  totals: { gap: sizes.SPACING_S, marginBottom: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  item: { ...inRow, gap: sizes.SPACING_XS },
  label: { flex: 1 },
});
