import { call, put } from 'typed-redux-saga';
import type { HouseholdAccount } from '#/api/records/household';
import type { ApiEnvelope, EndpointHandler, RequestData } from '#/api/rest/Api';
import type { RequestFailure } from '#/api/rest/ApiRequest';
import { checkOnline } from '#/api/rest/checkOnline';
import { failureBody } from '#/api/rest/failureBody';
import { offlineRefusal, Refusal } from '#/api/rest/Refusal';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { householdBag } from './bagRecords';

/** The part of an action that its workflow needs. */
export type Served<Creator extends (...args: never[]) => object> = Omit<ReturnType<Creator>, 'type'>;

export function* requireOnline() {
  if (!(yield* call(checkOnline))) throw offlineRefusal();
}

/** Gives the service's answer; what it throws, also for one without success, is for `endWithFailure`. */
export function* ask<Body extends ApiEnvelope>(endpoint: EndpointHandler<Body>, data?: RequestData) {
  yield* call(waitForRenewal);
  const { body } = yield* call(async () => endpoint(data));
  if (!body.success) throw new Refusal(undefined);
  return body;
}

/** The service has judged the request, and says no. */
export const isRefused = (failure: unknown) => (failure as RequestFailure | undefined)?.status === 400;

export const isRefusedWith = (failure: unknown, code: string) =>
  isRefused(failure) && failureBody(failure)?.error_code === code;

export const chooseHousehold = (account: HouseholdAccount) =>
  put(AppSettingsActions.setSelectedRecyclingBag(householdBag(account)));

export const choosePrivateBag = (data: Record<string, never> | null) =>
  put(AppSettingsActions.setSelectedRecyclingBag({ ...privateRecyclingBag(), data }));
