import { createSelector } from '@reduxjs/toolkit';
import { shared } from '#/core/store/shared';
import { selectIsHouseholdInvitationUp } from '#/features/household/popupSelectors';
import { selectPackageInfoMissingIsEmpty } from '#/features/packageData/crowdsourcedPackagesSelectors';
import {
  selectIsVisibleErrorInvitingPopup,
  selectIsVisibleInvitingPopup,
} from '#/features/shoppingLists/shoppingListSelectors';
import { selectIsTriggerChallengeModalVisible } from './scannerSelectors';

/** The popup of an invitation or of a challenge that was scanned is up, or the questions about a package. */
export const selectIsScanPopupUp = shared(() =>
  createSelector(
    [
      selectPackageInfoMissingIsEmpty(),
      selectIsVisibleInvitingPopup(),
      selectIsVisibleErrorInvitingPopup(),
      selectIsTriggerChallengeModalVisible(),
      selectIsHouseholdInvitationUp(),
    ],
    (isAsked, isInvited, isInvitationRefused, isChallenged, isInvitedToBag) =>
      isAsked || isInvitedToBag || isInvited || isInvitationRefused || isChallenged,
  ),
);
