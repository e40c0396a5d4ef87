import type { Action } from '@reduxjs/toolkit';
import { put } from 'typed-redux-saga';
import type { Answer, EndpointHandler } from '#/api/rest/Api';
import { isRefused } from '#/api/rest/RequestFailure';
import { checkDeepLinkApi, getInviteDetailsByLinkApi, getInviteDetailsHouseholdByLinkApi } from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { request } from '#/api/rest/request';
import { settings } from '#/core/config/settings';
import { HOUSEHOLD_ERROR_MESSAGES } from '#/core/constants';
import type { Workflow } from '#/core/workflow/watch';
import { HouseholdActions } from '#/features/household/householdSlice';
import { showRefusedInvitation } from '#/features/household/invitationWorkflows';
import { showExpiredInvitation } from '#/features/shoppingLists/invitationWorkflows';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import type { ScannedItem } from './scanRequest';

const HOST = /^(?:https?:\/\/)?([^/?#\\]+)/i;

/** The text of a QR code that is one of the app's own links. */
export const ownLinkIn = ({ code, code_type }: ScannedItem): string | undefined =>
  code_type === 'qr' &&
  typeof code === 'string' &&
  settings.linkHosts.includes(HOST.exec(code)?.[1]?.toLowerCase() ?? '')
    ? code
    : undefined;

/** What the service knows of a link. "valid_code" is that of a package after all. */
export function* checkDeepLinkSaga(code: string) {
  try {
    const { result } = yield* request(checkDeepLinkApi, { inviteLink: code });
    return result.type === 'invalid' ? result : result.data;
  } catch (err) {
    if (!isRefused(err)) throw err;
    return { type: 'invalid' };
  }
}

type Lookup<Invitation> = {
  endpoint: EndpointHandler<Answer<Invitation>>;
  /** What an invitation, or the service's refusal of the link, sets off. */
  found: (invitation: Invitation) => Action[];
  refused: (errorCode?: string) => Workflow;
};

const invitingSaga = <Invitation>({ endpoint, found, refused }: Lookup<Invitation>) =>
  function* lookUpInvitation(code: string) {
    let news: Action[];
    try {
      news = found((yield* request(endpoint, { inviteLink: code })).result);
    } catch (err) {
      if (!isRefused(err)) throw err;
      return yield* refused(failureBody(err)?.error_code);
    }
    for (const action of news) yield* put(action);
  };

/** For a link that the service doesn't know. */
export function* unknownInvitationSaga() {
  yield* showRefusedInvitation(HOUSEHOLD_ERROR_MESSAGES.OTHERS);
}

export const shoppingListInvitingSaga = invitingSaga({
  endpoint: getInviteDetailsByLinkApi,
  found: (invitation) => [
    ShoppingListActions.getInviteDetailsSuccess(invitation),
    ShoppingListActions.setIsVisibleInvitingPopup(true),
  ],
  refused: showExpiredInvitation,
});

export const householdAccountInvitingSaga = invitingSaga({
  endpoint: getInviteDetailsHouseholdByLinkApi,
  found: (invitation) => [
    HouseholdActions.getInviteDetailsSuccess(invitation),
    HouseholdActions.setIsVisibleHouseholdInvitingPopup(true),
  ],
  refused: showRefusedInvitation,
});
