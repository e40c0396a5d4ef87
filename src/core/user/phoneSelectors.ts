import { createSelector } from '@reduxjs/toolkit';
import { parsePhoneNumber } from '../phone/parsePhoneNumber';
import { shared } from '../store/shared';
import { selectPhoneRaw } from './userSelectors';

// Apart from the other selectors, which the app needs at its start and without the rules of all countries' numbers.

export const selectPhone = shared(() =>
  createSelector([selectPhoneRaw()], (phone) => (phone && parsePhoneNumber(phone).number) || phone),
);

export const selectPhoneCountryCode = shared(() =>
  createSelector([selectPhoneRaw()], (phone) => parsePhoneNumber(phone).countryName ?? 'SE'),
);
