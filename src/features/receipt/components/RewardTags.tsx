import { StyleSheet, View } from 'react-native';
import { selectIsHideJourneyTab } from '#/core/appInfo/accessLevels';
import { TAG_TYPE } from '#/core/constants';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { CardTag } from '#/ui/cardTag/CardTag';
import { sizes } from '#/ui/theme/theme';
import type { ReceiptRewardSums } from '../receiptTotals';

/** A tag for each amount that isn't 0. */
export function RewardTags({ xp, points, cash, tickets, co2 }: Partial<ReceiptRewardSums>) {
  const isXpHidden = useSelect(selectIsHideJourneyTab);
  const currency = useSelect(selectCurrencySymbol);
  const rate = useSelect(selectUserExchangeRate);
  const money = `${ExchangeCurrencyHelper.CurrencyWithMoney(cash, rate, currency) || ''}`.trim();
  return (
    <View style={styles.row}>
      <CardTag tagType={TAG_TYPE.XP} tagText={xp} isVisible={xp && !isXpHidden} />
      <CardTag tagType={TAG_TYPE.POINTS} tagText={points} isVisible={points} />
      <CardTag tagType={TAG_TYPE.CASH} tagText={money} isVisible={money} />
      <CardTag tagType={TAG_TYPE.TICKETS} tagText={tickets} isVisible={tickets} />
      <CardTag tagType={TAG_TYPE.CO2} tagText={`${co2}g`} isVisible={co2} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: sizes.SPACING_XS },
});
