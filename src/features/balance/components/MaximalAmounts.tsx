import { StyleSheet, View } from 'react-native';
import { CURRENCY_TYPES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { FN } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { selectCash, selectPoints } from '../balanceSelectors';
import { useMoney, type Amount } from '../useMoney';

const { app } = messages;
const { amounts } = app.balance.donations;

type Props = {
  currencyType: string;
  /** In the unit that is shown. */
  minValue?: Amount;
  isInlineOrientation?: boolean;
  isBalanceError?: boolean;
};

/** The least and the most that an amount field takes. */
export function MaximalAmounts({ currencyType, minValue, isInlineOrientation, isBalanceError }: Props) {
  const text = useText();
  const money = useMoney();
  const cash = useSelect(selectCash);
  const coins = useSelect(selectPoints);

  const isCash = currencyType === CURRENCY_TYPES.CASH;
  const getCashString = (amount?: Amount) =>
    isCash ? money.format(amount) : `${amount} ${text(app.form.field.currency.coins)}`;
  const balance = getCashString(isCash ? money.fromBaseRoundedDown(cash) : coins);
  const least = getCashString(minValue);
  // Money needs an exchange rate, without which the form can't be sent either.
  if (!balance || !least) return <FN color={colors.TEXT_ERROR}>{text(amounts.unavailable)}</FN>;

  const minimum = <FN color={colors.TEXT_GREY_MEDIUM}>{`${text(amounts.min)} ${least}`}</FN>;

  return isInlineOrientation ? (
    <View style={styles.row}>
      <FN color={isBalanceError ? colors.TEXT_ERROR : colors.TEXT_GREY_MEDIUM}>
        {`${text(app.donation.balance.label)} ${balance}`}
      </FN>
      {minimum}
    </View>
  ) : (
    <View style={styles.lines}>
      {minimum}
      <FN color={colors.TEXT_GREY_MEDIUM}>{`${text(amounts.max)} ${balance} ${text(amounts.balanceNote)}`}</FN>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: sizes.SPACING_XS },
  lines: { width: '100%', marginBottom: sizes.SPACING_XS },
});
