import { jwtDecode } from 'jwt-decode';
import { call, put, race, select, take } from 'typed-redux-saga';
import { selectAppCountry, selectLocale } from '#/core/appSettings/appSettingsSelectors';
import { dayjs } from '#/core/dates/dayjs';
import { TokenActions } from '#/core/token/tokenSlice';
import { ageInYears } from '#/core/user/ageInYears';
import { selectRoot as selectUser } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every, latest, type Workflow } from '#/core/workflow/watch';
import { grpcAuthClient } from '../grpc/clients';
import { GRPC_ENDPOINTS } from '../grpc/endpoints';
import { grpcCreateEndpoints } from '../grpc/grpcCreateEndpoints';
import type { ApiResponse } from '../rest/ApiRequest';
import { checkOnline } from '../rest/checkOnline';
import { renewToken } from '../rest/endpoints';
import { NO_INTERNET_CONNECTION } from '../rest/endpointSagaCreator';
import { handleError } from '../rest/handleError';
import { takeEveryAndPut } from '../rest/putSaga';
import { getAccessToken, saveToken } from './tokenStore';
import { updateAPIHeaders } from './updateAPIHeaders';

const RENEW_BEFORE_MINUTES = 60;

/** The user's age in whole years as the service reads it; "-1" when no birth date is known. */
export const ageHeader = (dateOfBirth: Parameters<typeof ageInYears>[0]) => String(ageInYears(dateOfBirth) ?? -1);

/** The answer's token when it is a new one. */
export async function getAuthHeader({ header }: ApiResponse): Promise<string | null> {
  const { authorization } = header;
  return authorization && authorization !== (await getAccessToken()) ? authorization : null;
}

export function* setAuthToken({ userData }: { userData?: { accessToken?: string } }) {
  try {
    const accessToken = userData?.accessToken;
    if (!accessToken) throw new Error('There is no access token to keep');
    const { dateOfBirth } = yield* select(selectUser());
    const locale = yield* select(selectLocale());
    const country = yield* select(selectAppCountry());
    yield* call(saveToken, JSON.stringify({ accessToken }));
    updateAPIHeaders({
      authorization: accessToken,
      'Accept-Language': locale,
      'Accept-Country': country,
      'Accept-Age': ageHeader(dateOfBirth),
    });
    yield* put(TokenActions.setAuthTokenSuccess());
  } catch (error) {
    yield* put(TokenActions.setAuthTokenError(error));
  }
}

export function* removeAuthToken() {
  try {
    yield* call(saveToken, '');
    updateAPIHeaders({ authorization: '' });
    yield* put(TokenActions.removeAuthTokenSuccess());
  } catch (error) {
    yield* put(TokenActions.removeAuthTokenError(error));
  }
}

/** Ends a step when the user logs out: nothing of it may reach the next session. */
const untilLogout = (step: () => Workflow) => race({ done: call(step), loggedOut: take(UserActions.logout.type) });

function* renew() {
  const answer = yield* call(async () => renewToken());
  const accessToken = yield* call(getAuthHeader, answer);
  if (accessToken) yield* call(setAuthToken, { userData: { accessToken } });
  yield* put(TokenActions.renewTokenSuccess(accessToken ?? undefined));
}

export function* renewTokenSaga() {
  if (!(yield* call(checkOnline, false))) {
    yield* put(TokenActions.renewTokenError(new Error(NO_INTERNET_CONNECTION)));
    return;
  }
  try {
    yield* untilLogout(renew);
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: TokenActions.renewTokenFail,
      errorAction: TokenActions.renewTokenError,
      extraInfo: { module: 'renewTokenSaga' },
    });
  }
}

const { checkAuthTokenSuccess, checkAuthTokenFail, checkAuthTokenError } = TokenActions;

export const checkAuthTokenSaga = grpcCreateEndpoints({
  client: grpcAuthClient,
  clientMethod: grpcAuthClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.authCheckToken,
  success: checkAuthTokenSuccess,
  fail: checkAuthTokenFail,
  error: checkAuthTokenError,
});

/** Whole minutes until the token expires. */
function minutesLeft(accessToken: string): number {
  const { expires_in: expires } = jwtDecode<{ expires_in?: number | string }>(accessToken);
  return dayjs(expires).diff(dayjs(), 'minute');
}

function* refresh() {
  const accessToken = yield* call(getAccessToken);
  if (!accessToken) throw new Error('There is no stored access token');
  if (minutesLeft(accessToken) < RENEW_BEFORE_MINUTES) {
    yield* put(TokenActions.renewToken());
    return;
  }
  yield* put(TokenActions.checkAuthToken());
  const outcome = yield* take([checkAuthTokenSuccess.type, checkAuthTokenFail.type, checkAuthTokenError.type]);
  if (outcome.type === checkAuthTokenSuccess.type && (outcome as unknown as { data: boolean }).data === true) {
    yield* call(setAuthToken, { userData: { accessToken } });
    yield* put(TokenActions.renewTokenSuccess());
  } else {
    yield* put(TokenActions.renewToken());
  }
}

/** Renews a token that is about to expire, and asks the service whether it still accepts any other. */
export function* refreshTokenIfNeeded() {
  try {
    yield* untilLogout(refresh);
  } catch (failure) {
    yield* put(TokenActions.renewTokenError(failure));
  }
}

export const tokenWatchers = () => [
  latest(TokenActions.checkAuthToken, checkAuthTokenSaga),
  latest(TokenActions.renewToken, renewTokenSaga),
  takeEveryAndPut([UserActions.logout, UserActions.autoLoginFail], TokenActions.removeAuthToken),
  latest(TokenActions.removeAuthToken, removeAuthToken),
  every(TokenActions.setAuthToken, setAuthToken),
];
