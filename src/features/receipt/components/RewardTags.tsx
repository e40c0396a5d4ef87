import { StyleSheet, View } from 'react-native';
import { selectIsHideJourneyTab } from '#/core/appInfo/accessLevels';
import { TAG_TYPE } from '#/core/constants';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { CardTag } from '#/ui/cardTag/CardTag';
import { sizes } from '#/ui/theme/theme';
import type { ReceiptRewardSums } from '../receiptTotals';
import { PopIn } from './PopIn';

type Props = Partial<ReceiptRewardSums> & {
  /** They are there at once, and don't pop in one by one. */
  isStill?: boolean;
};

/** One for each amount that isn't 0. */
export function useRewardTags({ xp, points, cash, tickets, co2 }: Partial<ReceiptRewardSums> = {}) {
  const isXpHidden = useSelect(selectIsHideJourneyTab);
  const currency = useSelect(selectCurrencySymbol);
  const rate = useSelect(selectUserExchangeRate);
  const money = `${ExchangeCurrencyHelper.CurrencyWithMoney(cash, rate, currency) || ''}`.trim();
  return [
    { tagType: TAG_TYPE.XP, tagText: isXpHidden ? 0 : xp },
    { tagType: TAG_TYPE.POINTS, tagText: points },
    { tagType: TAG_TYPE.CASH, tagText: money },
    { tagType: TAG_TYPE.TICKETS, tagText: tickets },
    { tagType: TAG_TYPE.CO2, tagText: co2 && `${co2}g` },
  ].filter(({ tagText }) => tagText);
}

export function RewardTags({ isStill, ...sums }: Props) {
  const tags = useRewardTags(sums);
  return (
    <View style={styles.row}>
      {tags.map((tag, index) =>
        isStill ? (
          <CardTag key={tag.tagType} {...tag} isVisible />
        ) : (
          <PopIn key={tag.tagType} turn={index + 2}>
            <CardTag {...tag} isVisible />
          </PopIn>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: sizes.SPACING_XS },
});
