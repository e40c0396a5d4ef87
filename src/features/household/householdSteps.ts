import { call, put } from 'typed-redux-saga';
import type { HouseholdAccount } from '#/api/records/household';
import { isRefused } from '#/api/rest/RequestFailure';
import { checkOnline } from '#/api/rest/checkOnline';
import { failureBody } from '#/api/rest/failureBody';
import { offlineRefusal } from '#/api/rest/Refusal';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { householdBag } from './bagRecords';

export function* requireOnline() {
  if (!(yield* call(checkOnline))) throw offlineRefusal();
}

/** The service's code for a bag that was deleted, or is no longer shared with the user. */
export const NOT_OWNED = 'group_not_owned';

export const isRefusedWith = (failure: unknown, code: string) =>
  isRefused(failure) && failureBody(failure)?.error_code === code;

export const chooseHousehold = (account: HouseholdAccount) =>
  put(AppSettingsActions.setSelectedRecyclingBag(householdBag(account)));

export const choosePrivateBag = (data: Record<string, never> | null) =>
  put(AppSettingsActions.setSelectedRecyclingBag({ ...privateRecyclingBag(), data }));
