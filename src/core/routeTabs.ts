import { keyMirror } from './data/keyMirror';

export const StoreTabIndex = {
  EXPLORE: 'explore',
  CASHBACK: 'cashback',
  MONEY: 'money',
  CHALLENGES: 'challenges',
  PARTNERS: 'partners',
  COUPONS: 'coupons',
  DONATE: 'donate',
  TRANSFER: 'transfer',
} as const;

/** Requests to open one tab of the rewards store. */
export const REWARDS_TABS = keyMirror(
  'EXPLORE_TAB_REWARDS',
  'CASHBACK_TAB_REWARDS',
  'MONEY_TAB_REWARDS',
  'CHALLENGES_TAB_REWARDS',
  'PARTNERS_TAB_REWARDS',
  'COUPONS_TAB_REWARDS',
  'DONATE_TAB_REWARDS',
  'TRANSFER_TAB_REWARDS',
);

/** Requests to open one part of the profile. */
export const PROFILE_TABS = keyMirror('STATISTICS_TAB_PROFILE', 'TROPHIES_TAB_PROFILE', 'HISTORY_TAB_PROFILE');

export const cashbackHistoryTab = keyMirror('PENDING', 'USED');
