import { call, put, select } from 'typed-redux-saga';
import { isSince } from '#/api/lostAnswers/entries';
import { requestAndLook } from '#/api/lostAnswers/outcome/look';
import { settleAll } from '#/api/lostAnswers/outcome/sentBefore';
import type { HouseholdAccount } from '#/api/records/household';
import { request } from '#/api/rest/request';
import {
  createHouseholdApi,
  deleteBagApi,
  getHouseholdAccountsApi,
  leaveGroupApi,
  moveHouseholdApi,
  removeGroupMemberApi,
  updateGroupApi,
} from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { serving } from '#/api/rest/serving';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { HOUSEHOLD_ERROR_MESSAGES } from '#/core/constants';
import type { ActionFields } from '#/core/store/ActionFields';
import { getLocation } from '#/features/scanner/getLocation';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { selectHouseholdAccounts } from './householdSelectors';
import { HouseholdActions } from './householdSlice';
import { chooseHousehold, choosePrivateBag, isRefusedWith, requireOnline } from './householdSteps';

const { GROUP_MAX_LIMIT } = HOUSEHOLD_ERROR_MESSAGES;

/** Changes one household in the stored list, which the selected bag follows. */
function* amend(id: string, change: (data: HouseholdAccount['data']) => Partial<HouseholdAccount['data']>) {
  const accounts = ((yield* select(selectHouseholdAccounts())) ?? []).map((account) =>
    account._id === id ? { ...account, data: { ...account.data, ...change(account.data) } } : account,
  );
  yield* put(HouseholdActions.getHouseholdAccountsSuccess({ data: accounts }));
}

/** When the answer got lost, the list has the new bag. */
function* createBag(data: { name: string; color: string }) {
  return yield* requestAndLook(createHouseholdApi, data, function* ({ firstSentAt }) {
    const { results: accounts } = yield* request(getHouseholdAccountsApi);
    const result = accounts.find(
      ({ data: { name, color }, meta }) =>
        name === data.name &&
        color === data.color &&
        isSince(Date.parse(meta?.timestamp?.createdAt ?? ''), firstSentAt),
    );
    return result ? { result } : false;
  });
}

export function* createHouseholdSaga({ data, resolve, reject }: ActionFields<typeof HouseholdActions.createHousehold>) {
  try {
    yield* requireOnline();
    const permission = yield* call(() => LocationPermissionsService.check().catch(() => undefined));
    const location = permission === PermissionStatus.GRANTED ? yield* call(getLocation) : null;
    const { result: account } = yield* createBag({ ...data, ...(location && { coords: location.coords }) });
    const { name, color } = account.data;
    yield* chooseHousehold(account);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.HOUSEHOLD_CREATE_BAG, { name, color });
    resolve?.(account.data);
    yield* put(HouseholdActions.createHouseholdSuccess(account));
  } catch (err) {
    const isFull = isRefusedWith(err, GROUP_MAX_LIMIT);
    const { createHouseholdError, resetCreateHouseholdProgress } = HouseholdActions;
    yield* put(isFull ? createHouseholdError(GROUP_MAX_LIMIT) : resetCreateHouseholdProgress(false));
    yield* call(handleError, { err, reject, extraInfo: { module: 'createHouseholdSaga' } });
  }
}

/** The user may have chosen another bag while the request was on its way. */
function* deselectBag(id: string, data: Parameters<typeof choosePrivateBag>[0]) {
  const selected = yield* select(selectSelectedRecyclingBag());
  if (selected.id === id) yield* choosePrivateBag(data);
}

/** Moves all packages of the user's own bag into a household's. */
export const moveHouseholdSaga = serving(HouseholdActions, 'moveHousehold', function* (data) {
  yield* request(moveHouseholdApi, data);
});

export const deleteBagSaga = serving(HouseholdActions, 'deleteBag', function* (data) {
  yield* requireOnline();
  yield* put(HouseholdActions.giveUpBag(data.groupId));
  yield* request(deleteBagApi, data);
  settleAll('createHouseholdApi');
  yield* deselectBag(data.groupId, null);
  const accounts = (yield* select(selectHouseholdAccounts())) ?? [];
  yield* put(
    HouseholdActions.getHouseholdAccountsSuccess({ data: accounts.filter(({ _id }) => _id !== data.groupId) }),
  );
});

export const leaveGroupSaga = serving(HouseholdActions, 'leaveGroup', function* (data) {
  yield* requireOnline();
  yield* put(HouseholdActions.giveUpBag(data.groupId));
  yield* request(leaveGroupApi, data);
  // Before the new list comes, which would tell the user that the bag was deleted.
  yield* deselectBag(data.groupId, {});
});

export const updateGroupSaga = serving(HouseholdActions, 'updateGroup', function* (data) {
  yield* requireOnline();
  const { result } = yield* request(updateGroupApi, data);
  settleAll('createHouseholdApi');
  const { name, color } = result.data;
  yield* amend(data.groupId, () => ({ name, color }));
});

export const removeGroupMemberSaga = serving(HouseholdActions, 'removeGroupMember', function* (data) {
  yield* requireOnline();
  yield* request(removeGroupMemberApi, data);
  yield* amend(data.groupId, ({ members }) => ({
    members: members.filter(({ accountId }) => accountId !== Number(data.memberAccountId)),
  }));
});
