import type { Action } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';
import type { HouseholdInvite } from '#/api/records/household';
import type { ShoppingListInvitation } from '#/api/records/shoppingList';
import type { EndpointHandler } from '#/api/rest/Api';
import type { RequestFailure } from '#/api/rest/ApiRequest';
import { checkDeepLinkApi, getInviteDetailsByLinkApi, getInviteDetailsHouseholdByLinkApi } from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { handleError, type FailureAction } from '#/api/rest/handleError';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { settings } from '#/core/config/settings';
import { HOUSEHOLD_ERROR_MESSAGES } from '#/core/constants';
import type { Workflow } from '#/core/workflow/watch';
import { showExpiredInvitation } from '#/features/shoppingLists/invitationWorkflows';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { HouseholdActions } from '../household/householdSlice';
import { refuseInvitation } from '../household/invitationWorkflows';
import type { ScannedItem } from './scanRequest';

/** The text of a QR code that holds one of the app's own links. */
export const ownLinkIn = ({ code, code_type }: ScannedItem): string | undefined =>
  code_type === 'qr' && typeof code === 'string' && settings.linkHosts.some((host) => code.includes(host))
    ? code
    : undefined;

/** What the service knows of a link. "valid_code" is that of a package after all. */
export function* checkDeepLinkSaga(code: string) {
  try {
    yield* call(waitForRenewal);
    const { body } = yield* call(async () => checkDeepLinkApi({ inviteLink: code }));
    const result = body.result as { type: string; data: { type: string } };
    return body.success && result.type !== 'invalid' ? result.data : result;
  } catch {
    return { type: 'invalid' };
  }
}

type Lookup = {
  module: string;
  endpoint: EndpointHandler;
  /** What an invitation, or the service's refusal of the link, sets off. */
  found: (invitation: unknown) => Action[];
  refused: (errorCode?: string) => Workflow;
  fail: FailureAction;
  error: FailureAction;
};

const invitingSaga = ({ module, endpoint, found, refused, fail, error }: Lookup) =>
  function* lookUpInvitation(code: string) {
    let news: Action[];
    try {
      yield* call(waitForRenewal);
      const { body } = yield* call(async () => endpoint({ inviteLink: code }));
      news = body.success ? found(body.result) : [fail()];
    } catch (err) {
      const { status } = err as RequestFailure;
      if (status !== 400) {
        yield* call(handleError, { err, failAction: fail, errorAction: error, extraInfo: { module } });
        return;
      }
      return yield* refused(failureBody(err)?.error_code);
    }
    for (const action of news) yield* put(action);
  };

/** For a link that the service doesn't know. */
export function* unknownInvitationSaga() {
  yield* refuseInvitation(HOUSEHOLD_ERROR_MESSAGES.OTHERS);
}

export const shoppingListInvitingSaga = invitingSaga({
  module: 'shoppingListInvitingSaga',
  endpoint: getInviteDetailsByLinkApi,
  found: (invitation) => [
    ShoppingListActions.getInviteDetailsSuccess(invitation as ShoppingListInvitation),
    ShoppingListActions.setIsVisibleInvitingPopup(true),
  ],
  refused: showExpiredInvitation,
  fail: ShoppingListActions.getInviteDetailsFail,
  error: ShoppingListActions.getInviteDetailsError,
});

export const householdAccountInvitingSaga = invitingSaga({
  module: 'householdAccountInvitingSaga',
  endpoint: getInviteDetailsHouseholdByLinkApi,
  found: (invitation) => [
    HouseholdActions.getInviteDetailsSuccess(invitation as HouseholdInvite),
    HouseholdActions.setIsVisibleHouseholdInvitingPopup(true),
  ],
  refused: refuseInvitation,
  fail: HouseholdActions.getInviteDetailsFail,
  error: HouseholdActions.getInviteDetailsError,
});
