import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.household;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectIsInProgress = createPropertySelector('inProgress');
export const selectIsInProgressCreateBag = createPropertySelector('inProgressCreateBag');
export const selectError = createPropertySelector('error');
export const selectHouseholdAccounts = createPropertySelector('householdAccounts');
export const selectCreatedHousehold = createPropertySelector('createdHousehold');
export const selectGivenUpBag = createPropertySelector('givenUpBag');
export const selectHouseholdErrorCode = createPropertySelector('householdErrorCode');
export const selectIsVisibleHouseholdInvitingPopup = createPropertySelector('isVisibleHouseholdInvitingPopup');
export const selectInviteLinkData = createPropertySelector('inviteLinkData');
export const selectHouseholdInviteDetails = createPropertySelector('householdInviteDetails');
export const selectPostponedInviteDetails = createPropertySelector('postponedInviteDetails');
export const selectTargetPackagesListForRecycle = createPropertySelector('targetPackagesListForRecycle');
export const selectIsProfileRewardsCardShown = createPropertySelector('isProfileRewardsCardShown');
export const selectHouseholdOfPackage = createPropertySelector('householdOfPackage');
