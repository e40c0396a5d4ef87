import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { shared } from '../store/shared';
import { selectId, selectUserAge } from '../user/userSelectors';
import { checkEntityAccess, type EntityAccessRule } from './checkEntityAccess';

/** Makes the selector factory of those items of a list that the user may see. */
export const selectAccessible = <Item extends { accessAndCampaign?: EntityAccessRule[] }>(
  selectItems: () => (state: RootState) => Item[],
) =>
  shared(() =>
    createSelector([selectItems(), selectId(), selectUserAge()], (items, userId, age) =>
      items.filter(({ accessAndCampaign }) => checkEntityAccess(accessAndCampaign, Number(userId), age)),
    ),
  );
