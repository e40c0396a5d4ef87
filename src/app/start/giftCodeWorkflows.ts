import { call, put, select } from 'typed-redux-saga';
import { redeemGiftPromoCodeApi, validateGiftPromoCodeApi } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { isLoggedIn } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { inTurn, latest } from '#/core/workflow/watch';
import { deviceInfo } from '#/services/deviceInfo';

const {
  validateGiftPromoCode,
  validateGiftPromoCodeSuccess,
  validateGiftPromoCodeFail,
  validateGiftPromoCodeError,
  redeemGiftPromoCode,
  redeemGiftPromoCodeSuccess,
  redeemGiftPromoCodeFail,
  redeemGiftPromoCodeError,
} = UserActions;

export function* validatePromoGiftCodeSaga({ data, resolve, reject }: ReturnType<typeof validateGiftPromoCode>) {
  if (!(yield* select(isLoggedIn()))) return reject?.(new Cancelled());
  try {
    yield* request(validateGiftPromoCodeApi, { code: data.data });
    yield* put(validateGiftPromoCodeSuccess(data));
    resolve?.(data);
  } catch (err) {
    const extraInfo = { module: 'validatePromoGiftCodeSaga' };
    const actions = { failAction: validateGiftPromoCodeFail, errorAction: validateGiftPromoCodeError };
    yield* call(handleError, { err, ...actions, reject, extraInfo });
  }
}

export function* redeemPromoGiftCodeSaga({ data: code, resolve, reject }: ReturnType<typeof redeemGiftPromoCode>) {
  try {
    const { result } = yield* request(redeemGiftPromoCodeApi, { code, deviceUID: deviceInfo.deviceUID });
    const reward = result?.reward ?? {};
    yield* put(redeemGiftPromoCodeSuccess(reward));
    resolve?.(reward);
  } catch (err) {
    const extraInfo = { module: 'redeemPromoGiftCodeSaga' };
    const actions = { failAction: redeemGiftPromoCodeFail, errorAction: redeemGiftPromoCodeError };
    yield* call(handleError, { err, ...actions, reject, extraInfo });
  }
}

export const giftCodeWatchers = () => [
  latest(validateGiftPromoCode, validatePromoGiftCodeSaga),
  inTurn(redeemGiftPromoCode, redeemPromoGiftCodeSaga),
];
