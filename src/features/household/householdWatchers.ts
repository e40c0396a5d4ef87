import { every, latest } from '#/core/workflow/watch';
import { ScannerActions2 } from '../scanner/scannerSlice';
import {
  checkSelectedBagSaga,
  getHouseholdAccountsSaga,
  getHouseholdSuccessTransitionalSaga,
  getSelectedbagDetailsSaga,
  updateSelectedBagSaga,
} from './accountWorkflows';
import { HouseholdActions } from './householdSlice';
import { NOT_OWNED } from './householdSteps';
import { acceptInviteSaga, getInviteDetailsSaga, getInviteLinkSaga } from './invitationWorkflows';
import {
  createHouseholdSaga,
  deleteBagSaga,
  leaveGroupSaga,
  moveHouseholdSaga,
  removeGroupMemberSaga,
  updateGroupSaga,
} from './manageWorkflows';

export const householdWatchers = () => [
  latest([HouseholdActions.getHouseholdAccounts, HouseholdActions.moveHouseholdSuccess], (action) =>
    getHouseholdAccountsSaga('resolve' in action ? action : {}),
  ),
  latest(HouseholdActions.getHouseholdTransitionalSuccess, getHouseholdSuccessTransitionalSaga),
  latest(HouseholdActions.getHouseholdAccountsSuccess, updateSelectedBagSaga),
  latest(HouseholdActions.getSelectedBagDetails, getSelectedbagDetailsSaga),
  every(ScannerActions2.scanFail, checkSelectedBagSaga, ({ data: errorCode }) => errorCode === NOT_OWNED),
  latest(HouseholdActions.createHousehold, createHouseholdSaga),
  latest(HouseholdActions.moveHousehold, moveHouseholdSaga),
  latest(HouseholdActions.deleteBag, deleteBagSaga),
  latest(HouseholdActions.leaveGroup, leaveGroupSaga),
  latest(HouseholdActions.updateGroup, updateGroupSaga),
  latest(HouseholdActions.removeGroupMember, removeGroupMemberSaga),
  latest(HouseholdActions.getInviteDetails, getInviteDetailsSaga),
  latest(HouseholdActions.getInviteLink, getInviteLinkSaga),
  latest(HouseholdActions.acceptInvite, acceptInviteSaga),
];
