import { put, select } from 'typed-redux-saga';
import { redeemGiftPromoCodeApi, validateGiftPromoCodeApi } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { createRefusalNotice } from '#/api/rest/tellRefusal';
import { isLoggedIn, selectGiftError } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { inTurn, latest } from '#/core/workflow/watch';
import { deviceInfo } from '#/services/deviceInfo';

const validate = serving(
  UserActions,
  'validateGiftPromoCode',
  function* (data) {
    if (!(yield* select(isLoggedIn()))) throw new Cancelled();
    yield* request(validateGiftPromoCodeApi, { code: data.data });
    yield* put(UserActions.validateGiftPromoCodeSuccess(data));
    return data;
  },
  { extraInfo: { module: 'validatePromoGiftCodeSaga' } },
);

/** The gift's own page explains the codes of the service's refusals, a notice all others. */
export function* validatePromoGiftCodeSaga(action: ReturnType<typeof UserActions.validateGiftPromoCode>) {
  const refusal = createRefusalNotice();
  const reject = (reason: unknown) => {
    refusal.reject(reason);
    action.reject?.(reason);
  };
  yield* validate({ ...action, reject });
  if (!(yield* select(selectGiftError()))) yield* refusal.tell();
}

export const redeemPromoGiftCodeSaga = serving(
  UserActions,
  'redeemGiftPromoCode',
  function* (code) {
    const { result } = yield* request(redeemGiftPromoCodeApi, { code, deviceUID: deviceInfo.deviceUID });
    const reward = result?.reward ?? {};
    yield* put(UserActions.redeemGiftPromoCodeSuccess(reward));
    return reward;
  },
  { extraInfo: { module: 'redeemPromoGiftCodeSaga' } },
);

export const giftCodeWatchers = () => [
  latest(UserActions.validateGiftPromoCode, validatePromoGiftCodeSaga),
  inTurn(UserActions.redeemGiftPromoCode, redeemPromoGiftCodeSaga),
];
