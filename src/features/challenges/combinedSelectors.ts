import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { selectPrevLastOpenTime } from '#/core/appSettings/appSettingsSelectors';
import { dayjs } from '#/core/dates/dayjs';
import { today } from '#/core/dates/useToday';
import { shared } from '#/core/store/shared';
import { selectChallengesWithUserStatus, selectLoading as selectLoadingChallenges } from './challengesSelectors';
import type { ChallengeRecord } from './challengesSlice';
import { selectActiveLottery, selectLoading as selectLoadingLotteries } from './lotteriesSelectors';
import type { LotteryRecord } from './lotteriesSlice';

export type ChallengeOrLottery = ChallengeRecord | LotteryRecord;

export type CategoryGroup = {
  category: NonNullable<ChallengeOrLottery['category']>;
  data: ChallengeOrLottery[];
  order: number;
};

const GETTING_STARTED = 'first_recycling_challange';

const STATUS_WEIGHTS: { readonly [status: string]: number | undefined } = { UNDER_REVIEW: 1, LOCKED: 2 };

const weightOf = (item: ChallengeOrLottery) =>
  ('challengeStatus' in item && STATUS_WEIGHTS[item.challengeStatus ?? '']) || 0;

/** That of a challenge is a text. */
const orderOf = ({ order }: ChallengeOrLottery) => parseInt(String(order), 10) || 0;

/** In the service's order, but those under review and then the locked ones come last. An answer often changes none. */
export const selectChallengesAndLotteries = shared(() =>
  createSelector(
    [selectChallengesWithUserStatus(), selectActiveLottery()],
    (challenges, lotteries): ChallengeOrLottery[] =>
      [...challenges.filter(({ showInList }) => showInList), ...lotteries].sort(
        (a, b) => weightOf(a) - weightOf(b) || orderOf(a) - orderOf(b),
      ),
    { memoizeOptions: { resultEqualityCheck: shallowEqual } },
  ),
);

/** What has no category is left out. */
export const selectChallengesAndLotteriesGrouped = shared(() =>
  createSelector([selectChallengesAndLotteries()], (items) => {
    // No Map: among groups of one order, those whose ids are numbers go first.
    const groups: Record<string, CategoryGroup> = Object.create(null);
    for (const item of items) {
      const { category } = item;
      if (category?.id) (groups[category.id] ??= { category, data: [], order: category.order }).data.push(item);
    }
    return Object.values(groups).sort((a, b) => a.order - b.order);
  }),
);

export const selectLoadingChallengesAndLotteries = shared(() =>
  createSelector(
    [selectLoadingChallenges(), selectLoadingLotteries()],
    (challenges, lotteries) => challenges || lotteries,
  ),
);

/** Those whose first day has begun since the app was opened before. */
export const selectChallengesAndLotteriesForRedDot = shared(() =>
  createSelector([selectChallengesAndLotteries(), selectPrevLastOpenTime(), today], (items, previous, now) =>
    items.filter(({ startDate }) => {
      const firstDay = dayjs(startDate).startOf('day');
      return firstDay.isAfter(previous) && !firstDay.isAfter(now);
    }),
  ),
);

export const selectIsGettingStartedAchieved = shared(() =>
  createSelector(
    [selectChallengesAndLotteries()],
    (items) => !items.some(({ systemId }) => systemId === GETTING_STARTED),
  ),
);
