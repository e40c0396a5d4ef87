import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectIsShowCash, selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { colors } from '#/ui/theme/theme';
import type { ProductScan } from './ProductScan';
import { disc } from '#/ui/theme/scaling';

type Tint = { main: string; light: string; text: string };

const tints = {
  grey: { main: 'rgba(231, 231, 232, 1)', light: 'rgba(231, 231, 232, 1)', text: colors.TEXT_BLACK },
  money: { main: 'rgba(176, 239, 128, 1)', light: 'rgba(211, 243, 195, 1)', text: colors.TEXT_BLACK },
  coins: { main: 'rgba(255, 234, 127, 1)', light: 'rgba(255, 252, 241, 1)', text: colors.TEXT_BLACK },
  xp: { main: 'rgba(10, 133, 69, 1)', light: 'rgba(10, 133, 69, 1)', text: colors.TEXT_WHITE },
} satisfies Record<string, Tint>;

type Band = { tint: Tint; lead?: string; value?: string; icon?: ReactNode; isOverLimit?: boolean };

/** Tells why a package earns nothing, else the best of what dropping it off brings. */
export function useRewardBand({ recycleReward, overLimit, overLimitError, sameMultiItems = 1 }: ProductScan): Band {
  const text = useText();
  const currency = useSelect(selectCurrencySymbol);
  const exchangeRate = useSelect(selectUserExchangeRate);
  const appCountry = useSelect(selectAppCountry);
  const isShowCash = useSelect(selectIsShowCash);
  const isShowPoints = useSelect(selectIsShowPoints);

  if (overLimit && overLimitError?.title) {
    return { tint: tints.grey, lead: overLimitError.title, icon: <Icon name="clock" />, isOverLimit: true };
  }

  const reward = aggregateCountryBasedRewards(recycleReward, appCountry);
  const cash = sameMultiItems * (reward?.cash ?? 0);
  const xp = sameMultiItems * (reward?.xp ?? 0);
  const points = sameMultiItems * ((reward?.points ?? 0) + (reward?.connectedPoints ?? 0));
  const { rewardBanner } = messages.app.scanner.productCard;

  const money = ExchangeCurrencyHelper.baseCurrencyToMoney(cash, exchangeRate, true, false);
  if (money > 0 && currency && isShowCash) {
    return {
      tint: tints.money,
      lead: text(rewardBanner.coins),
      value: ExchangeCurrencyHelper.currancyFormatting(money, currency),
      icon: <MoneyDrawing />,
    };
  }
  if (points && isShowPoints) {
    const { point, points: severalPoints } = messages.app.commons.curencies;
    return {
      tint: tints.coins,
      lead: text(rewardBanner.coins),
      value: `${points} ${text(singleOrPlural(points, point, severalPoints))}`,
      icon: <TagDrawing name="points" />,
    };
  }
  if (xp) return { tint: tints.xp, lead: text(rewardBanner.xp), value: `${xp} XP`, icon: <TagDrawing name="xp" /> };
  return { tint: tints.coins };
}

const MoneyDrawing = () => (
  <View style={styles.coin}>
    <Icon name="money" size={18} color={colors.MAIN_WHITE} />
  </View>
);

const styles = StyleSheet.create({
  coin: { ...disc(24), backgroundColor: colors.MAIN_GREEN_300 },
});
