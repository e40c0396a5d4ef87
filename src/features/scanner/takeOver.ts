import { createSelector } from '@reduxjs/toolkit';
import { selectIsHouseholdInvitationUp } from '../household/popupSelectors';
import { selectPackageInfoMissingIsEmpty } from '../packageData/crowdsourcedPackagesSelectors';
import {
  selectIsVisibleErrorInvitingPopup,
  selectIsVisibleInvitingPopup,
} from '../shoppingLists/shoppingListSelectors';
import { selectIsTriggerChallengeModalVisible } from './scannerSelectors';

/**
 * Only a popup lowers its own flag, so the scanner would wait for ever for one that nobody draws. The feature that brings
 * a popup takes its entry out.
 */
const IS_DRAWN = { packageQuestions: false, challengeTrigger: false };

/** The user is being asked about a package. Codes wait. */
export const selectIsUserAsked = () =>
  createSelector([selectPackageInfoMissingIsEmpty()], (isAsked) => IS_DRAWN.packageQuestions && isAsked);

/** The popup of an invitation or of a challenge that was scanned is up, or the questions about a package. */
export const selectIsTakenOver = () =>
  createSelector(
    [
      selectIsUserAsked(),
      selectIsVisibleInvitingPopup(),
      selectIsVisibleErrorInvitingPopup(),
      selectIsTriggerChallengeModalVisible(),
      selectIsHouseholdInvitationUp(),
    ],
    (isAsked, isInvited, isInvitationRefused, isChallenged, isInvitedToBag) =>
      isAsked || isInvitedToBag || isInvited || isInvitationRefused || (IS_DRAWN.challengeTrigger && isChallenged),
  );
