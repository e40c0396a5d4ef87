import { put, race, select, take } from 'typed-redux-saga';
import { createRefusalNotice } from '#/api/rest/tellRefusal';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD_RECOVER_PASSWORD_NEW, RECOVER_PASSWORD_EXPIRED } from '#/core/routes';
import type { Reject } from '#/core/store/fetchState';
import { TokenActions } from '#/core/token/tokenSlice';
import { recoverPasswordEmail } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { signInAppData } from '#/features/signIn/signInAppData';

const { validatePasswordCode, validatePasswordCodeFail, validatePasswordCodeError } = UserActions;

/** Waits as long as the request does: a late answer has used up the code, and signs the user in all the same. */
function* signInWith(code: string, email: string, reject: Reject) {
  const app_data = signInAppData(yield* select(selectAppCountry()));
  yield* put(validatePasswordCode({ email, code, app_data }, undefined, reject));
  return yield* race({
    signedIn: take(TokenActions.setAuthTokenSuccess.type),
    refused: take(validatePasswordCodeFail.type),
    unanswered: take(validatePasswordCodeError.type),
  });
}

/** The code from the e-mail signs the user in, who then sets a new password. It is good only where it was asked for. */
export function* recoverPassword(code: string) {
  const email = yield* select(recoverPasswordEmail());
  const refusal = createRefusalNotice();
  const { signedIn, unanswered } = email ? yield* signInWith(code, email, refusal.reject) : {};
  if (signedIn) {
    yield* put(BalanceActions.getBalance());
    navigate(DASHBOARD_RECOVER_PASSWORD_NEW);
  } else {
    yield* put(UserActions.clearRecoverPasswordError());
    // Without the service's answer the link is still good.
    if (unanswered) yield* refusal.tell();
    else navigate(RECOVER_PASSWORD_EXPIRED);
  }
}
