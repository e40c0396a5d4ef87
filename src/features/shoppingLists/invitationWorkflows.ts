import { put, select } from 'typed-redux-saga';
import { request } from '#/api/rest/request';
import { isRefused } from '#/api/rest/RequestFailure';
import { acceptInviteApi, getInviteDetailsApi, getInviteLinkApi } from '#/api/rest/endpoints';
import { navigate } from '#/core/navigation/navigationService';
import { SHOPPING_LIST } from '#/core/routes';
import type { Workflow } from '#/core/workflow/watch';
import { serving, type DataOf } from './serving';
import { selectPostponedInviteDetails } from './shoppingListSelectors';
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

export const acceptInviteSaga = serving(
  'acceptInviteSaga',
  'acceptInvite',
  unlessExpired(function* (data: DataOf<'acceptInvite'>) {
    yield* request(acceptInviteApi, data);
    yield* put(Actions.acceptInviteSuccess());
    const postponed = yield* select(selectPostponedInviteDetails());
    if (postponed?.some(({ _id }) => _id === data.shoppingListId)) {
      yield* put(Actions.deletePostponedInviteDetails(data.shoppingListId));
    }
    navigate(SHOPPING_LIST);
  }),
);

export const getInviteDetailsSaga = serving(
  'getInviteDetailsSaga',
  'getInviteDetails',
  unlessExpired(function* (data: DataOf<'getInviteDetails'>) {
    const { result } = yield* request(getInviteDetailsApi, data);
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
