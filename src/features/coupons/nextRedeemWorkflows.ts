import type { Action } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';
import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import { acceptedResult } from '#/api/rest/acceptedResult';
import type { ApiEnvelope } from '#/api/rest/Api';
import type { ApiResponse } from '#/api/rest/ApiRequest';
import { getNextPossibleRedeems, getNextPossibleRedeemsByType } from '#/api/rest/endpoints';
import type { ServedAction } from '#/api/rest/endpointSagaCreator';
import { handleError, type FailureAction } from '#/api/rest/handleError';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { deviceInfo } from '#/services/deviceInfo';
import { RedeemsActions } from './redeemsSlice';

type MapLoad = {
  module: string;
  send: (device: { deviceUID: string }, data?: object) => PromiseLike<ApiResponse<ApiEnvelope<NextPossibleRedeems>>>;
  success: (map: NextPossibleRedeems) => Action;
  fail: FailureAction;
  error: FailureAction;
};

/** Asks when the user can take each coupon again. After a failure the slice keeps what it knew. */
const mapSaga = ({ module, send, success, fail, error }: MapLoad) =>
  function* ({ data, resolve, reject }: ServedAction<NextPossibleRedeems> = {}) {
    try {
      yield* call(waitForRenewal);
      const map = acceptedResult(yield* call(async () => send({ deviceUID: deviceInfo.deviceUID }, data)));
      yield* put(success(map));
      resolve?.(map);
    } catch (err) {
      yield* call(handleError, { err, failAction: fail, errorAction: error, reject, extraInfo: { module } });
    }
  };

export const getNextPossibleRedeemsSaga = mapSaga({
  module: 'getNextPossibleRedeemsSaga',
  send: (device) => getNextPossibleRedeemsByType({ ...device, type: 'GENERAL' }),
  success: RedeemsActions.getNextPossibleRedeemsSuccess,
  fail: RedeemsActions.getNextPossibleRedeemsFail,
  error: RedeemsActions.getNextPossibleRedeemsError,
});

export const getNextPossibleRedeemsBrandSaga = mapSaga({
  module: 'getNextPossibleRedeemsBrandSaga',
  send: (device, data) => getNextPossibleRedeems({ ...device, ...data }),
  success: RedeemsActions.getNextPossibleRedeemsBrandSuccess,
  fail: RedeemsActions.getNextPossibleRedeemsBrandFail,
  error: RedeemsActions.getNextPossibleRedeemsBrandError,
});

export const getNextPossibleRedeemsReceiptsSaga = mapSaga({
  module: 'getNextPossibleRedeemsReceiptsSaga',
  send: (device) => getNextPossibleRedeemsByType({ ...device, type: 'RECEIPTS' }),
  success: RedeemsActions.getNextPossibleRedeemsReceiptsSuccess,
  fail: RedeemsActions.getNextPossibleRedeemsReceiptsFail,
  error: RedeemsActions.getNextPossibleRedeemsReceiptsError,
});
