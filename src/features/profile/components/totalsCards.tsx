import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrency, selectRecycledTimesBaseOnHistory, selectUserExchangeRate } from '#/core/user/userSelectors';
import {
  selectCo2,
  selectConvertedRedeemedAmount,
  selectScans,
  selectVouchers,
} from '#/features/balance/balanceSelectors';
import { CO2ExamplesCarousel } from '#/features/impact/components/CO2ExamplesCarousel';
import { selectPersonalImpact } from '#/features/impact/impactSelectors';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { ImpactRow } from './ImpactRow';
import { OnceImpactIsKnown } from './OnceImpactIsKnown';
import { StatisticsCard } from './StatisticsCard';

const { impact } = messages.app;
const { statistics } = messages.app.profile;

const UNKNOWN = '-';

export function RecyclingTotalsCard() {
  const text = useText();
  const scans = useSelect(selectScans);
  const dropOffs = useSelect(selectRecycledTimesBaseOnHistory);
  const co2 = useSelect(selectCo2);
  const backgroundColor = colors.MAIN_GREEN_100;
  return (
    <StatisticsCard title={text(statistics.yourRecycling)}>
      <ImpactRow icon="recycle" backgroundColor={backgroundColor} title={text(impact.recycledPackages)} info={scans} />
      <ImpactRow icon="calendar" backgroundColor={backgroundColor} title={text(impact.timesRecycled)} info={dropOffs} />
      <ImpactRow
        icon="leaf"
        backgroundColor={backgroundColor}
        title={text(impact.co2Savings)}
        info={`~${co2} g`}
        isHideBorder
      />
      <CO2ExamplesCarousel />
    </StatisticsCard>
  );
}

export function CharityTotalsCard() {
  const text = useText();
  const { cash, points, name, image } = useSelect(selectPersonalImpact).charity ?? {};
  const currency = useSelect(selectCurrency);
  const rate = useSelect(selectUserExchangeRate);
  const donated = rate && ExchangeCurrencyHelper.baseCurrencyConversionAndFormatting(cash, rate, currency);
  const backgroundColor = colors.BACKGROUND_PINK;
  return (
    <StatisticsCard title={text(statistics.charity)}>
      <OnceImpactIsKnown rowCount={2}>
        <ImpactRow
          icon="donated-cash"
          backgroundColor={backgroundColor}
          title={text(impact.donatedCash)}
          info={donated || UNKNOWN}
        />
        <ImpactRow
          icon="donated-points"
          backgroundColor={backgroundColor}
          title={text(impact.donatedPoints)}
          info={points}
          isHideBorder={!name}
        />
        {name ? <ImpactRow icon={image} title={text(impact.topCharity)} info={name} isHideBorder /> : null}
      </OnceImpactIsKnown>
    </StatisticsCard>
  );
}

export function RewardsTotalsCard() {
  const text = useText();
  const vouchers = useSelect(selectVouchers);
  const withdrawn = useSelect(selectConvertedRedeemedAmount);
  return (
    <StatisticsCard title={text(statistics.rewards)}>
      <ImpactRow
        icon="coupon"
        backgroundColor={colors.MAIN_PURPLE_100}
        title={text(impact.couponsUsed)}
        info={vouchers}
      />
      <ImpactRow
        icon="withdraw"
        backgroundColor={colors.MAIN_YELLOW_100}
        title={text(impact.withdrawnCash)}
        info={withdrawn ?? UNKNOWN}
        isHideBorder
      />
    </StatisticsCard>
  );
}
