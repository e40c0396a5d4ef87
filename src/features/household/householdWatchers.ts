import { every, inTurn, latest } from '#/core/workflow/watch';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import {
  checkBagAccessSaga,
  checkEmptyBagAccessSaga,
  getHouseholdAccountsSaga,
  getHouseholdSuccessTransitionalSaga,
  getSelectedbagDetailsSaga,
  tellOfLostBagSaga,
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
  latest(HouseholdActions.getHouseholdAccounts, getHouseholdAccountsSaga),
  latest(HouseholdActions.getHouseholdTransitionalSuccess, getHouseholdSuccessTransitionalSaga),
  every(HouseholdActions.loseSelectedBag, tellOfLostBagSaga),
  latest(HouseholdActions.getHouseholdAccountsSuccess, updateSelectedBagSaga),
  latest(HouseholdActions.getSelectedBagDetails, getSelectedbagDetailsSaga),
  every(ScannerActions2.scanFail, checkBagAccessSaga, ({ data: errorCode }) => errorCode === NOT_OWNED),
  latest(ScannerActions2.getRecyclingBagSuccess, checkEmptyBagAccessSaga, ({ data }) => data.isChanged !== false),
  inTurn(HouseholdActions.createHousehold, createHouseholdSaga),
  inTurn(HouseholdActions.moveHousehold, moveHouseholdSaga),
  inTurn(HouseholdActions.deleteBag, deleteBagSaga),
  inTurn(HouseholdActions.leaveGroup, leaveGroupSaga),
  inTurn(HouseholdActions.updateGroup, updateGroupSaga),
  inTurn(HouseholdActions.removeGroupMember, removeGroupMemberSaga),
  latest(HouseholdActions.getInviteDetails, getInviteDetailsSaga),
  latest(HouseholdActions.getInviteLink, getInviteLinkSaga),
  inTurn(HouseholdActions.acceptInvite, acceptInviteSaga),
];
