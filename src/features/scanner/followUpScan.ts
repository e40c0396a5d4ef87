import { put, select } from 'typed-redux-saga';
import { selectAppCountry, selectIsFetchedShoppingLists } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { sumOf } from '#/core/rewards/RewardScheme';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { FloatingRewardActions } from '#/features/rewards/floatingRewardsSlice';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { ScannedPackage } from './normalizeScanData';

/** What scanning has earned: a photo can show several equal packages. */
function totalReward(packages: ScannedPackage[]) {
  const rewards = packages.flatMap(({ rewards: { scan } }) => scan ?? []);
  return { points: sumOf(rewards, 'points'), cash: sumOf(rewards, 'cash'), xp: sumOf(rewards, 'xp') };
}

/** What new packages in the bag set off. The user sees their card already. */
export function* followUpScan(packages: ScannedPackage[], code_type?: string) {
  const scanData = packages[0]!;
  yield* put(FloatingRewardActions.addItem({ type: 'scan', reward: totalReward(packages) }));

  if (!(yield* select(selectIsFetchedShoppingLists()))) {
    yield* put(ShoppingListActions.setActiveShoppingList());
    yield* put(AppSettingsActions.setIsFetchedShoppingLists(true));
  }

  const report = {
    brands: yield* select(selectBrands()),
    code_type,
    scanData,
    appCountryCode: yield* select(selectAppCountry()),
    wasValidated: false,
    amountOfItems: packages.length,
  };
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_SCAN_SUCCESS, report);
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_NO_VALIDATED_SCAN_SUCCESS, report);
}
