import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import {
  selectIsShowChallenges,
  selectIsShowDonation,
  selectIsShowMoneyVoucher,
  selectIsShowPartners,
  selectIsShowReceipts,
  selectIsShowRedeemMoneyInStore,
  selectIsShowRedeemMoneyPaypal,
  selectIsShowRedeemMoneyTrustly,
  selectIsShowVouchers,
  selectRewardPageOrder,
} from '#/core/appInfo/accessLevels';
import { StoreTabIndex } from '#/core/routeTabs';
import { shared } from '#/core/store/shared';
import { selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { selectRewardPageChallenges } from '#/features/challenges/challengesSelectors';

export type StoreTabId = (typeof StoreTabIndex)[keyof typeof StoreTabIndex];
export type ChangeTab = (tabId: StoreTabId) => void;

/** A way of paying out is open, and the account is old enough for it. */
export const selectIsShowTransferTab = shared(() =>
  createSelector(
    [
      selectIsShowRedeemMoneyTrustly(),
      selectIsShowRedeemMoneyInStore(),
      selectIsShowRedeemMoneyPaypal(),
      selectIsPossibleRedeem(),
    ],
    (trustly, inStore, paypal, isOldEnough) => (trustly || inStore || paypal) && isOldEnough,
  ),
);

const selectHasChallenges = shared(() =>
  createSelector([selectIsShowChallenges(), selectRewardPageChallenges()], (isOn, { length }) => isOn && length > 0),
);

/** In the order that holds where the service names none. */
const OFFERS: [StoreTabId, () => (state: RootState) => boolean][] = [
  [StoreTabIndex.EXPLORE, () => () => true],
  [StoreTabIndex.CASHBACK, selectIsShowReceipts],
  [StoreTabIndex.COUPONS, selectIsShowVouchers],
  [StoreTabIndex.DONATE, selectIsShowDonation],
  [StoreTabIndex.PARTNERS, selectIsShowPartners],
  [StoreTabIndex.CHALLENGES, selectHasChallenges],
  [StoreTabIndex.MONEY, selectIsShowMoneyVoucher],
  [StoreTabIndex.TRANSFER, selectIsShowTransferTab],
];

const selectOfferedTabs = shared(() =>
  createSelector(
    OFFERS.map(([, selectIsOffered]) => selectIsOffered()),
    (...isOffered) => OFFERS.filter((_, index) => isOffered[index]).map(([tabId]) => tabId),
  ),
);

/** The user's tabs: first those that the service names, in its order. */
export const selectStoreTabIds = shared(() =>
  createSelector([selectOfferedTabs(), selectRewardPageOrder()], (tabIds, order) => {
    const placeOf = (tabId: string) => (order.includes(tabId) ? order.indexOf(tabId) : order.length);
    return [...tabIds].sort((one, other) => placeOf(one) - placeOf(other));
  }),
);
