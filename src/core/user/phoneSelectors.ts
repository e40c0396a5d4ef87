import { createSelector } from '@reduxjs/toolkit';
import { parsePhoneNumber } from '../phone/parsePhoneNumber';
import { selectPhoneRaw } from './userSelectors';

// Apart from the other selectors, which the app needs at its start and without the rules of all countries' numbers.

export const selectPhone = () =>
  createSelector([selectPhoneRaw()], (phone) => (phone && parsePhoneNumber(phone).number) || phone);

export const selectPhoneCountryCode = () =>
  createSelector([selectPhoneRaw()], (phone) => parsePhoneNumber(phone).countryName ?? 'SE');
