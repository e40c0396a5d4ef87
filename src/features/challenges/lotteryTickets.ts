import { createSelector } from '@reduxjs/toolkit';
import { TaskTypeEnum } from '#/api/proto/tobrin/gamification/v1/mission';
import type { ScanRecord } from '#/api/records/scan';
import { shared } from '#/core/store/shared';
import { selectActiveLottery } from './lotteriesSelectors';
import type { LotteryRecord } from './lotteriesSlice';
import { selectRecyclingBagPendingItemsForLottery } from '#/features/scanner/scannerSelectors';

type Item = Pick<ScanRecord, 'gpcCategory' | 'brand_id'>;
type Lottery = Pick<LotteryRecord, 'actionsData'>;

/** Adds one lottery's tickets for recycling these packages to a total. */
export const calculatePersonalTickets =
  (items: Item[]) =>
  (total: number, { actionsData }: Lottery): number => {
    const action = actionsData.find(({ task }) => task?.type === TaskTypeEnum.RECYCLE_ONE_ITEM);
    if (!action) return total;
    const { bricks = [], brands = [] } = action.task?.extra ?? {};
    const counted = items.filter(({ gpcCategory, brand_id }) => {
      if (bricks.length) return bricks.includes(String(gpcCategory?.brick));
      return !brands.length || brands.includes(String(brand_id));
    });
    return total + (action.reward?.tickets ?? 0) * counted.length;
  };

/** The tickets that a drop-off of all bags will bring. */
export const selectPendingTickets = shared(() =>
  createSelector([selectActiveLottery(), selectRecyclingBagPendingItemsForLottery()], (lotteries, items) =>
    lotteries.reduce(calculatePersonalTickets(items), 0),
  ),
);
