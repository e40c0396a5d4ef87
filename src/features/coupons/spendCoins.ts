import { call, put, select } from 'typed-redux-saga';
import { acceptedResult } from '#/api/rest/acceptedResult';
import type { ApiEnvelope } from '#/api/rest/Api';
import type { ApiRequest } from '#/api/rest/ApiRequest';
import { NO_INTERNET_CONNECTION } from '#/api/rest/endpointSagaCreator';
import { formError, handleError, type Failure, type HandleErrorOptions } from '#/api/rest/handleError';
import { isUndecided } from '#/api/rest/isUndecided';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { createUUID } from '#/core/text/createUUID';
import { BalanceActions } from '#/features/balance/balanceSlice';
import messages, { formatMessage } from '#/i18n/messages';

const unconfirmed = () =>
  formError({ errorStr: formatMessage(messages.app.form.error.transactionUnconfirmed), errorExtra: null });

/**
 * Sends a request that costs Coins. Gives its result as `data`, or nothing once it has handled the failure. After
 * silence or a failing server the Coins may be gone, so the caller isn't told to try again.
 */
export function* spendCoins<Result>(
  request: () => ApiRequest<ApiEnvelope<Result>>,
  onFailure: Omit<HandleErrorOptions, 'err'>,
) {
  let hasLeft = false;
  try {
    yield* call(waitForRenewal);
    if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
    hasLeft = true;
    // A browser repeats a request by itself when the connection breaks early.
    const response = yield* call(async () => request().withIdempotencyKey(createUUID()));
    return { data: acceptedResult(response), etag: response.header.etag, isChanged: true };
  } catch (err) {
    const mayBePaid = hasLeft && isUndecided(err as Failure);
    const reject = (refusal: unknown) => onFailure.reject?.(mayBePaid ? unconfirmed() : refusal);
    yield* call(handleError, { ...onFailure, err, reject });
    if (mayBePaid) {
      // That popup would say "try again" too, on top of the caller's sheet.
      yield* put(AppActions.setStatusMaintenancePopup(false));
      yield* put(BalanceActions.getBalance());
    }
    return undefined;
  }
}
