import { createSelector } from '@reduxjs/toolkit';
import { selectIsGlobalMarket, selectIsShowHouseholdModal } from '#/core/appInfo/accessLevels';
import { selectIsIntroducingHouseholdModalWasShown } from '#/core/appSettings/appSettingsSelectors';
import { shared } from '#/core/store/shared';
import { selectScans } from '#/features/balance/balanceSelectors';
import {
  selectHouseholdAccounts,
  selectHouseholdErrorCode,
  selectHouseholdInviteDetails,
  selectIsVisibleHouseholdInvitingPopup,
} from './householdSelectors';

/** The user has recycled before, and is known to share no bag yet. */
export const selectIsHouseholdIntroductionDue = shared(() =>
  createSelector(
    [
      selectIsIntroducingHouseholdModalWasShown(),
      selectScans(),
      selectHouseholdAccounts(),
      selectIsShowHouseholdModal(),
      selectIsGlobalMarket(),
    ],
    (wasShown, scans, accounts, isOffered, isGlobalMarket) =>
      !wasShown && Number(scans) > 0 && accounts?.length === 0 && isOffered && !isGlobalMarket,
  ),
);

/** The popup of an invitation is drawn, or the one that tells why there is none. */
export const selectIsHouseholdInvitationUp = shared(() =>
  createSelector(
    [
      selectIsVisibleHouseholdInvitingPopup(),
      selectHouseholdInviteDetails(),
      selectHouseholdErrorCode(),
      selectIsGlobalMarket(),
    ],
    (isInvited, details, errorCode, isGlobalMarket) =>
      !isGlobalMarket && Boolean((isInvited && details?._id) || errorCode),
  ),
);
