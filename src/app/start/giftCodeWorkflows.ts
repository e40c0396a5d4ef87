import { call, put, select } from 'typed-redux-saga';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import type { ApiEnvelope } from '#/api/rest/Api';
import type { ApiResponse } from '#/api/rest/ApiRequest';
import { redeemGiftPromoCodeApi, validateGiftPromoCodeApi } from '#/api/rest/endpoints';
import { handleError, type FailureAction } from '#/api/rest/handleError';
import { offlineRefusal } from '#/api/rest/Refusal';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { Reject, Resolve } from '#/core/store/fetchState';
import type { GiftReward } from '#/core/user/accountRequests';
import { isLoggedIn } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { latest, leading } from '#/core/workflow/watch';
import { deviceInfo } from '#/services/deviceInfo';

type Step<Data> = {
  module: string;
  send: (data: Data) => Promise<ApiResponse<ApiEnvelope>>;
  success: (data: Data, result: unknown) => ReturnType<FailureAction>;
  fail: FailureAction;
  error: FailureAction;
};

/** Serves one step of a gift's way. Without a user or a network only the caller is told, and a stored code stays. */
const giftCodeSaga = <Data>({ module, send, success, fail, error }: Step<Data>) =>
  function* ({ data, resolve, reject }: { data: Data; resolve?: Resolve<never>; reject?: Reject }) {
    if (!(yield* select(isLoggedIn()))) return reject?.(new Cancelled());
    if (!(yield* select(selectIsOnline()))) return reject?.(offlineRefusal().answer);
    try {
      yield* call(waitForRenewal);
      const answer = yield* call(send, data);
      if (answer.body.success) {
        yield* put(success(data, answer.body.result));
        resolve?.(data as never);
      } else {
        yield* put(fail());
        reject?.();
      }
    } catch (err) {
      yield* call(handleError, { err, failAction: fail, errorAction: error, reject, extraInfo: { module } });
    }
  };

export const validatePromoGiftCodeSaga = giftCodeSaga<{ data: string }>({
  module: 'validatePromoGiftCodeSaga',
  send: async ({ data: code }) => validateGiftPromoCodeApi({ code }),
  success: UserActions.validateGiftPromoCodeSuccess,
  fail: UserActions.validateGiftPromoCodeFail,
  error: UserActions.validateGiftPromoCodeError,
});

export const redeemPromoGiftCodeSaga = giftCodeSaga<string>({
  module: 'redeemPromoGiftCodeSaga',
  send: async (code) => redeemGiftPromoCodeApi({ code, deviceUID: deviceInfo.deviceUID }),
  success: (_code, result) =>
    UserActions.redeemGiftPromoCodeSuccess((result as { reward?: GiftReward } | undefined)?.reward ?? null),
  fail: UserActions.redeemGiftPromoCodeFail,
  error: UserActions.redeemGiftPromoCodeError,
});

export const giftCodeWatchers = () => [
  latest(UserActions.validateGiftPromoCode, validatePromoGiftCodeSaga),
  leading(UserActions.redeemGiftPromoCode, redeemPromoGiftCodeSaga),
];
