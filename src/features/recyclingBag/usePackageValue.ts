import type { ScanRecord } from '#/api/records/scan';
import { selectIsShowCash, selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import messages, { useText } from '#/i18n/messages';

const { point, points: severalPoints } = messages.app.commons.curencies;

/** Without it a number at a line's end would be taken for one of what stands before it. */
const TIE = '\u00A0';

/** Writes what dropping a package off brings, as far as the market shows it. */
export function usePackageValue({ recycleReward }: Pick<ScanRecord, 'recycleReward'>): string {
  const text = useText();
  const currency = useSelect(selectCurrencySymbol);
  const rate = useSelect(selectUserExchangeRate);
  const market = useSelect(selectAppCountry);
  const isShowCash = useSelect(selectIsShowCash);
  const isShowPoints = useSelect(selectIsShowPoints);

  const reward = aggregateCountryBasedRewards(recycleReward, market);
  if (!reward) return '';
  const money = ExchangeCurrencyHelper.baseCurrencyToMoney(reward.cash, rate, true, false);
  const points = reward.points + reward.connectedPoints;
  return [
    isShowCash && money > 0 && ExchangeCurrencyHelper.currancyFormatting(money, currency),
    isShowPoints && points && `${points} ${text(singleOrPlural(points, point, severalPoints))}`,
    reward.xp && `${reward.xp} XP`,
  ]
    .filter(Boolean)
    .map((part) => String(part).replaceAll(' ', TIE))
    .join(', ');
}
