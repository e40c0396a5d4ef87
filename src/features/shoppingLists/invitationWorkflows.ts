import { put, select } from 'typed-redux-saga';
import { request } from '#/api/rest/request';
import { isRefused } from '#/api/rest/RequestFailure';
import { acceptInviteApi, getInviteDetailsApi, getInviteLinkApi } from '#/api/rest/endpoints';
import { serving } from '#/api/rest/serving';
import { Cancelled } from '#/core/workflow/Cancelled';
import { selectPostponedInviteDetails, selectShoppingListInviteDetails } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';

/** One that is still open makes room. */
function* putOffOther(id?: string) {
  const open = yield* select(selectShoppingListInviteDetails());
  if (open && '_id' in open && open._id !== id) yield* put(Actions.setPostponedInviteDetails(open));
}

/** Whatever the service holds against an invitation, the user reads that its link has expired. */
export function* showExpiredInvitation() {
  yield* putOffOther();
  yield* put(Actions.setIsVisibleErrorInvitingPopup(true));
  yield* put(Actions.getInviteDetailsSuccess({ error: true }));
}

function* explain(failure: unknown) {
  if (!isRefused(failure)) throw failure;
  yield* showExpiredInvitation();
}

function* dropPostponed(id: string) {
  const postponed = yield* select(selectPostponedInviteDetails());
  if (postponed?.some(({ _id }) => _id === id)) yield* put(Actions.deletePostponedInviteDetails(id));
}

/** Who asked for it goes on only if the user has joined. */
export const acceptInviteSaga = serving(Actions, 'acceptInvite', function* (data) {
  try {
    yield* request(acceptInviteApi, data);
  } catch (failure) {
    yield* explain(failure);
    yield* dropPostponed(data.shoppingListId);
    throw new Cancelled();
  }
  yield* put(Actions.acceptInviteSuccess());
  yield* dropPostponed(data.shoppingListId);
});

export const getInviteDetailsSaga = serving(Actions, 'getInviteDetails', function* (data) {
  try {
    const { result } = yield* request(getInviteDetailsApi, data);
    yield* putOffOther(result._id);
    yield* put(Actions.getInviteDetailsSuccess(result));
    yield* put(Actions.setIsVisibleInvitingPopup(true));
  } catch (failure) {
    yield* explain(failure);
  }
});

export const getInviteLinkSaga = serving(Actions, 'getInviteLink', function* (data) {
  const { result } = yield* request(getInviteLinkApi, data);
  yield* put(Actions.getInviteLinkSuccess(result));
  return result.data;
});
