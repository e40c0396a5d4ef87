import type { Action } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';
import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { Answer } from '#/api/rest/Api';
import { getNextPossibleRedeems, getNextPossibleRedeemsByType } from '#/api/rest/endpoints';
import type { EndpointSagaOptions, ServedAction } from '#/api/rest/endpointSagaCreator';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { deviceInfo } from '#/services/deviceInfo';
import { RedeemsActions } from './redeemsSlice';

type Options = Required<
  Pick<EndpointSagaOptions<Answer<NextPossibleRedeems>, NextPossibleRedeems>, 'endpoint' | 'fail' | 'error'>
> & {
  module: string;
  /** In place of what the caller asks for. */
  data?: object;
  success: (map: NextPossibleRedeems) => Action;
};

/** Asks when the user can take each coupon again. After a failure the slice keeps what it knew. */
const mapSaga = ({ module, endpoint, data: own, success, fail, error }: Options) =>
  function* ({ data, resolve, reject }: ServedAction<NextPossibleRedeems> = {}) {
    try {
      const { result } = yield* request(endpoint, { deviceUID: deviceInfo.deviceUID, ...(own ?? data) });
      yield* put(success(result));
      resolve?.(result);
    } catch (err) {
      yield* call(handleError, { err, failAction: fail, errorAction: error, reject, extraInfo: { module } });
    }
  };

export const getNextPossibleRedeemsSaga = mapSaga({
  module: 'getNextPossibleRedeemsSaga',
  endpoint: getNextPossibleRedeemsByType,
  data: { type: 'GENERAL' },
  success: RedeemsActions.getNextPossibleRedeemsSuccess,
  fail: RedeemsActions.getNextPossibleRedeemsFail,
  error: RedeemsActions.getNextPossibleRedeemsError,
});

export const getNextPossibleRedeemsBrandSaga = mapSaga({
  module: 'getNextPossibleRedeemsBrandSaga',
  endpoint: getNextPossibleRedeems,
  success: RedeemsActions.getNextPossibleRedeemsBrandSuccess,
  fail: RedeemsActions.getNextPossibleRedeemsBrandFail,
  error: RedeemsActions.getNextPossibleRedeemsBrandError,
});

export const getNextPossibleRedeemsReceiptsSaga = mapSaga({
  module: 'getNextPossibleRedeemsReceiptsSaga',
  endpoint: getNextPossibleRedeemsByType,
  data: { type: 'RECEIPTS' },
  success: RedeemsActions.getNextPossibleRedeemsReceiptsSuccess,
  fail: RedeemsActions.getNextPossibleRedeemsReceiptsFail,
  error: RedeemsActions.getNextPossibleRedeemsReceiptsError,
});
