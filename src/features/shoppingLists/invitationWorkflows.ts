import { put, select } from 'typed-redux-saga';
import { request } from '#/api/rest/request';
import { isRefused } from '#/api/rest/RequestFailure';
import { acceptInviteApi, getInviteDetailsApi, getInviteLinkApi } from '#/api/rest/endpoints';
import { Cancelled } from '#/core/workflow/Cancelled';
import type { Workflow } from '#/core/workflow/watch';
import { serving, type DataOf } from './serving';
import { selectPostponedInviteDetails, selectShoppingListInviteDetails } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';

/** Whatever the service holds against an invitation, the user reads that its link has expired. */
export function* showExpiredInvitation() {
  yield* put(Actions.setIsVisibleErrorInvitingPopup(true));
  yield* put(Actions.getInviteDetailsSuccess({ error: true }));
}

const unlessExpired = <Data>(steps: (data: Data) => Workflow) =>
  function* (data: Data) {
    try {
      yield* steps(data);
    } catch (failure) {
      if (!isRefused(failure)) throw failure;
      yield* showExpiredInvitation();
    }
  };

function* dropPostponed({ shoppingListId }: DataOf<'acceptInvite'>) {
  const postponed = yield* select(selectPostponedInviteDetails());
  if (postponed?.some(({ _id }) => _id === shoppingListId)) {
    yield* put(Actions.deletePostponedInviteDetails(shoppingListId));
  }
}

const sendAcceptance = serving('acceptInviteSaga', 'acceptInvite', function* (data: DataOf<'acceptInvite'>) {
  let isExpired = false;
  try {
    yield* request(acceptInviteApi, data);
    yield* put(Actions.acceptInviteSuccess());
  } catch (failure) {
    if (!isRefused(failure)) throw failure;
    isExpired = true;
    yield* showExpiredInvitation();
  }
  yield* dropPostponed(data);
  return isExpired;
});

/** Who asked for it goes on only if the user has joined. */
export function* acceptInviteSaga({ data, resolve, reject }: ReturnType<typeof Actions.acceptInvite>) {
  const tell = (isExpired: boolean) => (isExpired ? reject?.(new Cancelled()) : resolve?.(undefined));
  yield* sendAcceptance({ data, resolve: tell, reject });
}

export const getInviteDetailsSaga = serving(
  'getInviteDetailsSaga',
  'getInviteDetails',
  unlessExpired(function* (data: DataOf<'getInviteDetails'>) {
    const { result } = yield* request(getInviteDetailsApi, data);
    const open = yield* select(selectShoppingListInviteDetails());
    if (open && '_id' in open && open._id !== result._id) yield* put(Actions.setPostponedInviteDetails(open));
    yield* put(Actions.getInviteDetailsSuccess(result));
    yield* put(Actions.setIsVisibleInvitingPopup(true));
  }),
);

export const getInviteLinkSaga = serving(
  'getInviteLinkSaga',
  'getInviteLink',
  function* (data: DataOf<'getInviteLink'>) {
    const { result } = yield* request(getInviteLinkApi, data);
    yield* put(Actions.getInviteLinkSuccess(result));
    return result.data;
  },
);
