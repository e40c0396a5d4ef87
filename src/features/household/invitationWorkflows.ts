import { call, put, select } from 'typed-redux-saga';
import { isRefused } from '#/api/rest/RequestFailure';
import { request } from '#/api/rest/request';
import {
  acceptInviteHouseholdApi,
  getHouseholdAccountsApi,
  getInviteDetailsForHouseholdApi,
  getInviteLinkHouseholdApi,
} from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { serving } from '#/api/rest/serving';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { HOUSEHOLD_ERROR_MESSAGES } from '#/core/constants';
import { nameInSentence } from '#/core/text/nameInSentence';
import { Cancelled } from '#/core/workflow/Cancelled';
import messages, { formatMessage } from '#/i18n/messages';
import { getHouseholdSuccessTransitionalSaga } from './accountWorkflows';
import { selectHouseholdInviteDetails, selectPostponedInviteDetails } from './householdSelectors';
import { HouseholdActions } from './householdSlice';
import { chooseHousehold } from './householdSteps';

/** Has the error popup explain the code. */
export function* invitationErrorHadling(code?: string) {
  if (code) yield* put(HouseholdActions.setHouseholdErrorCode(code));
}

/** The end of every invitation that is refused or has expired. */
export function* showRefusedInvitation(code?: string) {
  yield* invitationErrorHadling(code || HOUSEHOLD_ERROR_MESSAGES.OTHERS);
  yield* put(HouseholdActions.getInviteDetailsSuccess({ error: true }));
}

function* explain(failure: unknown) {
  if (!isRefused(failure)) throw failure;
  yield* showRefusedInvitation(failureBody(failure)?.error_code);
}

export const getInviteDetailsSaga = serving(HouseholdActions, 'getInviteDetails', function* (data) {
  try {
    const { result } = yield* request(getInviteDetailsForHouseholdApi, data);
    yield* put(HouseholdActions.getInviteDetailsSuccess(result));
    yield* put(HouseholdActions.setIsVisibleHouseholdInvitingPopup(true));
  } catch (failure) {
    yield* explain(failure);
  }
  return null;
});

export const getInviteLinkSaga = serving(HouseholdActions, 'getInviteLink', function* (data) {
  const { result } = yield* request(getInviteLinkHouseholdApi, data);
  yield* put(HouseholdActions.getInviteLinkSuccess({ ...result, householdId: data.id }));
  return null;
});

/** The user is in, whatever becomes of this: a later fetch brings the household. */
function* fetchAccounts() {
  try {
    return (yield* request(getHouseholdAccountsApi)).results;
  } catch {
    return undefined;
  }
}

function* dropPostponed(id: string) {
  const postponed = yield* select(selectPostponedInviteDetails());
  if (postponed?.some(({ _id }) => _id === id)) yield* put(HouseholdActions.deletePostponedInviteDetails(id));
}

export const acceptInviteSaga = serving(HouseholdActions, 'acceptInvite', function* ({ groupId, item }) {
  const before = yield* select(selectSelectedRecyclingBag());
  try {
    yield* request(acceptInviteHouseholdApi, { groupId });
  } catch (failure) {
    yield* isRefused(failure) ? dropPostponed(groupId) : put(HouseholdActions.setPostponedInviteDetails(item));
    yield* explain(failure);
    throw new Cancelled();
  }
  yield* put(HouseholdActions.acceptInviteSuccess());
  yield* dropPostponed(groupId);

  const accounts = yield* fetchAccounts();
  if (accounts) {
    // Called, not put: storing the list selects the old bag anew, which must be over before the new one is chosen.
    yield* call(getHouseholdSuccessTransitionalSaga, { data: { data: accounts } });
    const joined = accounts.find(({ _id }) => _id === groupId);
    const isLeft = accounts.some(({ _id }) => _id === before.id);
    const selected = yield* select(selectSelectedRecyclingBag());
    // The user may have chosen another one meanwhile. In the place of one that is gone is their own.
    if (joined && selected.id === (isLeft ? before.id : '')) yield* chooseHousehold(joined);
  }
  // Another invitation may have been opened meanwhile.
  if ((yield* select(selectHouseholdInviteDetails()))?._id === groupId) {
    yield* put(HouseholdActions.setIsVisibleHouseholdInvitingPopup(false));
    yield* put(HouseholdActions.setHouseholdInviteDetails(null));
  }
  const message = formatMessage(messages.app.household.notification.acceptInvite, {
    name: nameInSentence(item.data.name),
  });
  yield* put(
    AppNotificationActions.addNotification({
      message,
      icon: 'check',
      autoClose: true,
      link: 'recycling-bag',
    }),
  );
});
