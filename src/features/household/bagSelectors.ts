import { createSelector } from '@reduxjs/toolkit';
import type { ScanRecord } from '#/api/records/scan';
import { selectAppCountry, selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { shared } from '#/core/store/shared';
import { selectCurrencySymbol, selectId, selectUserExchangeRate } from '#/core/user/userSelectors';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import { sumOf, type RewardEntry } from '#/core/rewards/RewardScheme';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import { getCountRecyclingListById, getGroupedRecyclingList, getRecyclingListById } from './recyclingBagGroups';

export const selectSelectedBagPackages = shared(() =>
  createSelector([selectRecyclingBag(), selectSelectedRecyclingBag()], getGroupedRecyclingList<ScanRecord>),
);

export const selectSelectedBagAmount = shared(() =>
  createSelector([selectSelectedBagPackages()], ({ length }) => length),
);

export const selectPrivateBagAmount = shared(() =>
  createSelector([selectRecyclingBag()], (items) => getCountRecyclingListById(items)),
);

/** What the user has scanned, in whichever bag it lies. */
export const selectUserScans = shared(() =>
  createSelector(
    [selectRecyclingBag(), selectId()],
    (items, id) => items?.filter(({ addedPerson }) => addedPerson === String(id)) ?? null,
  ),
);

export const selectUserScansAmount = shared(() => createSelector([selectUserScans()], (scans) => scans?.length ?? 0));

export const selectRecyclingBagXp = shared(() =>
  createSelector([selectRecyclingBag()], (items = []) => sumOf(items, 'xp')),
);

const xpOf = (rewards: RewardEntry[] = []) => rewards.reduce((sum, { data }) => sum + (data?.xp ?? 0), 0);

/** The XP that all bags will bring, for recycling and for scanning. */
export const selectPendingRecyclingXP = shared(() =>
  createSelector([selectRecyclingBag()], (items = []) => ({
    recycleXp: xpOf(items.flatMap(({ recycleReward }) => recycleReward)),
    scanXp: xpOf(items.flatMap(({ scanReward }) => scanReward)),
  })),
);

/** What a drop-off of the selected bag will bring in the user's market. */
export const selectedRecyclingBagPendingRewards = shared(() =>
  createSelector(
    [
      selectRecyclingBag(),
      selectSelectedRecyclingBag(),
      selectAppCountry(),
      selectUserExchangeRate(),
      selectCurrencySymbol(),
    ],
    (bag, { id }, country, rate, currency) => {
      const items = getRecyclingListById(bag, id);
      const rewards = items.flatMap(({ recycleReward }) => aggregateCountryBasedRewards(recycleReward, country) ?? []);
      const cash = sumOf(rewards, 'cash');
      return {
        xp: sumOf(rewards, 'xp'),
        points: sumOf(rewards, 'points') + sumOf(rewards, 'connectedPoints'),
        cash,
        co2: sumOf(items, 'co2'),
        cashValue: ExchangeCurrencyHelper.CurrencyWithMoney(cash, rate, currency),
      };
    },
  ),
);
