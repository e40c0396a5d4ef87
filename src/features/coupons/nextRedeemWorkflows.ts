import { put } from 'typed-redux-saga';
import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { Answer, EndpointHandler } from '#/api/rest/Api';
import { getNextPossibleRedeems, getNextPossibleRedeemsByType } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { deviceInfo } from '#/services/deviceInfo';
import { RedeemsActions } from './redeemsSlice';

type RequestName = 'getNextPossibleRedeems' | 'getNextPossibleRedeemsBrand' | 'getNextPossibleRedeemsReceipts';

/** Asks when the user can take each coupon again: those of a type, or those that the caller names. */
const createNextRedeemsSaga = (
  name: RequestName,
  endpoint: EndpointHandler<Answer<NextPossibleRedeems>>,
  type?: string,
) =>
  serving(RedeemsActions, name, function* (data) {
    const { result } = yield* request(endpoint, { deviceUID: deviceInfo.deviceUID, ...(type ? { type } : data) });
    yield* put(RedeemsActions[`${name}Success`](result));
    return result;
  });

export const getNextPossibleRedeemsSaga = createNextRedeemsSaga(
  'getNextPossibleRedeems',
  getNextPossibleRedeemsByType,
  'GENERAL',
);

export const getNextPossibleRedeemsBrandSaga = createNextRedeemsSaga(
  'getNextPossibleRedeemsBrand',
  getNextPossibleRedeems,
);

export const getNextPossibleRedeemsReceiptsSaga = createNextRedeemsSaga(
  'getNextPossibleRedeemsReceipts',
  getNextPossibleRedeemsByType,
  'RECEIPTS',
);
