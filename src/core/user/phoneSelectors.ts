import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { normalizePhoneNumber } from '../phone/normalizePhoneNumber';
import { parsePhoneNumber } from '../phone/parsePhoneNumber';
import { shared } from '../store/shared';
import { selectPhoneRaw, selectPhoneValidateId } from './userSelectors';

// Apart from the other selectors, which the app needs at its start and without the rules of all countries' numbers.

export const selectPhone = shared(() =>
  createSelector([selectPhoneRaw()], (phone) => (phone && parsePhoneNumber(phone).number) || phone),
);

export const selectPhoneCountryCode = shared(() =>
  createSelector([selectPhoneRaw()], (phone) => parsePhoneNumber(phone).countryName ?? 'SE'),
);

/** As the service gives it, in milliseconds. */
const CODE_LIFE = 5 * 60_000;

/**
 * Whether there is a code that verifies this number of the user's, as far as the app knows. One from the future is the
 * work of a wrong clock.
 */
export const selectHasPhoneCode = (number: string) => (state: RootState) => {
  const { phone, lastPhoneCode } = state.user;
  if (!selectPhoneValidateId()(state) || lastPhoneCode?.phone !== number) return false;
  const age = Date.now() - lastPhoneCode.sentAt;
  return normalizePhoneNumber(phone) === number && age >= 0 && age <= CODE_LIFE;
};
