import { put, take } from 'typed-redux-saga';
import { createRefusalNotice } from '#/api/rest/tellRefusal';
import { HOUSEHOLD_ERROR_MESSAGES } from '#/core/constants';
import { dayjs, type DateInput } from '#/core/dates/dayjs';
import { serviceTime } from '#/core/time/serviceClock';
import { HouseholdActions } from '#/features/household/householdSlice';
import { showRefusedInvitation } from '#/features/household/invitationWorkflows';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { withoutPrefix, textOf, type Link } from '#/services/links/readLink';

export function* openShoppingListInvitation(link: Link) {
  const code = link.text.includes('code=')
    ? withoutPrefix(link, 'shoppingList?code=')
    : textOf(link.params.code) || link.text;
  const refusal = createRefusalNotice();
  yield* put(ShoppingListActions.getInviteDetails({ invite_code: code }, undefined, refusal.reject));
  yield* take([ShoppingListActions.getInviteDetailsSuccess.type, ShoppingListActions.getInviteDetailsError.type]);
  yield* refusal.tell();
}

/** A date that can't be read is left for the service to judge. */
const isExpired = (date: unknown) =>
  !date || (dayjs(date as DateInput).isValid() && !dayjs(date as DateInput).isAfter(serviceTime()));

/** A bare code comes without a date; the service knows whether it still holds. */
export function* openHouseholdInvitation(link: Link) {
  const isBareCode = link.text.includes('code=');
  if (!isBareCode && isExpired(link.params.expired_at)) {
    yield* showRefusedInvitation(HOUSEHOLD_ERROR_MESSAGES.GROUP_SHARE_LINK_EXPIRED);
  } else {
    const code = isBareCode ? withoutPrefix(link, 'group?code=') : textOf(link.params.code);
    const refusal = createRefusalNotice();
    yield* put(HouseholdActions.getInviteDetails({ invite_code: code }, undefined, refusal.reject));
    yield* take([HouseholdActions.getInviteDetailsSuccess.type, HouseholdActions.getInviteDetailsError.type]);
    yield* refusal.tell();
  }
}
