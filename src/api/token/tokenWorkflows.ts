import { Platform } from 'react-native';
import { jwtDecode } from 'jwt-decode';
import { channel } from 'redux-saga';
import { call, put, select, take } from 'typed-redux-saga';
import { selectAppCountry, selectLocale } from '#/core/appSettings/appSettingsSelectors';
import { dayjs } from '#/core/dates/dayjs';
import { TokenActions } from '#/core/token/tokenSlice';
import { ageInYears } from '#/core/user/ageInYears';
import { isLoggedIn, selectRoot as selectUser } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every, latest, leading, onceAtStart, outlivingLogout } from '#/core/workflow/watch';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { Failure } from '../Failure';
import { grpcAuthClient } from '../grpc/clients';
import { GRPC_ENDPOINTS } from '../grpc/endpoints';
import { grpcCreateEndpoints } from '../grpc/grpcCreateEndpoints';
import type { ApiResponse } from '../rest/ApiRequest';
import { checkOnline } from '../rest/checkOnline';
import { renewToken } from '../rest/endpoints';
import { handleError } from '../rest/handleError';
import { takeEveryAndPut } from '../rest/putSaga';
import { NO_INTERNET_CONNECTION } from '../rest/request';
import { accessToken } from './accessToken';
import { settleRenewal } from './renewalKey';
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

export const NO_TOKEN_FAIL = 'No accessToken in the keychain';

/** Half a minute. A keychain that can't be read for so long has lost its key. */
const KEYCHAIN_TRIES = 6;

/**
 * Brings back the token of the last run, and answers why there is none. Once the app holds a token or has removed
 * it, the keychain has nothing newer to say.
 */
export function* restoreAuthToken() {
  if (accessToken.value !== undefined) return accessToken.value ? undefined : '';
  // An iPhone's keychain outlives the app. Whoever installs it again may be somebody else.
  if (Platform.OS !== 'android' && !(yield* select(isLoggedIn()))) return '';
  const stored = yield* call(getAccessToken, KEYCHAIN_TRIES);
  if (!stored) return stored === undefined ? '' : NO_TOKEN_FAIL;
  accessToken.value ??= stored;
  return undefined;
}

export function* setAuthToken({ userData }: { userData?: { accessToken?: string } }) {
  try {
    const token = userData?.accessToken;
    if (!token) throw new Error('There is no access token to keep');
    const { dateOfBirth } = yield* select(selectUser());
    accessToken.value = token;
    updateAPIHeaders({
      'Accept-Language': yield* select(selectLocale()),
      'Accept-Country': yield* select(selectAppCountry()),
      'Accept-Age': ageHeader(dateOfBirth),
    });
    yield* call(saveToken, JSON.stringify({ accessToken: token }));
    yield* put(TokenActions.setAuthTokenSuccess());
  } catch (error) {
    yield* put(TokenActions.setAuthTokenError(error));
  }
}

/** The service has accepted the token that the app holds. */
export const markTokenAccepted = () => setAuthToken({ userData: { accessToken: accessToken.value } });

export function* removeAuthToken() {
  try {
    // At once: the keychain may take its time, and a token that is still held would be renewed.
    accessToken.value = '';
    yield* call(saveToken, '');
    yield* put(TokenActions.removeAuthTokenSuccess());
  } catch (error) {
    yield* put(TokenActions.removeAuthTokenError(error));
  }
}

/** The session whose user has heard of the trouble. Until a renewal succeeds, only what they ask for tells them more. */
let informed: object | undefined;

function* renew() {
  if (!(yield* call(checkOnline, false))) {
    yield* put(TokenActions.renewTokenError(new Error(NO_INTERNET_CONNECTION)));
    return;
  }
  const { value: old } = accessToken;
  try {
    const answer = yield* call(async () => renewToken());
    const renewed = yield* call(getAuthHeader, answer);
    if (renewed) yield* call(setAuthToken, { userData: { accessToken: renewed } });
    if (accessToken.value === old) settleRenewal();
    informed = undefined;
    yield* put(TokenActions.renewTokenSuccess(renewed ?? undefined));
  } catch (err) {
    const { status = 0, isProxyPage } = err as Failure;
    const isRefused = (status === 400 || status === 401) && !isProxyPage;
    if (informed === accessToken.session && !isRefused) {
      yield* put(TokenActions.renewTokenError(err));
      return;
    }
    informed = accessToken.session;
    yield* call(handleError, {
      err,
      failAction: TokenActions.renewTokenFail,
      errorAction: TokenActions.renewTokenError,
      extraInfo: { module: 'renewTokenSaga' },
    });
  }
}

export function* renewTokenSaga() {
  const end = accessToken.beginRenewal();
  try {
    yield* call(renew);
  } finally {
    end();
  }
}

/** Lets a request whose token was refused have it renewed. */
export function* serveRefusedTokens() {
  const refusals = channel<true>();
  accessToken.requestRenewal = () => refusals.put(true);
  for (;;) {
    yield* take(refusals);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.RENEW, { origin: 'tobrin_error' });
    yield* put(TokenActions.renewToken());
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
function minutesLeft(token: string): number {
  const { expires_in: expires } = jwtDecode<{ expires_in?: number | string }>(token);
  return dayjs(expires).diff(dayjs(), 'minute');
}

function* refresh() {
  const authorization = accessToken.value;
  if (!authorization) throw new Error('There is no access token');
  if (accessToken.renewal) return;
  if (minutesLeft(authorization) < RENEW_BEFORE_MINUTES) {
    yield* put(TokenActions.renewToken());
    return;
  }
  yield* put(TokenActions.checkAuthToken());
  const outcome = yield* take([checkAuthTokenSuccess.type, checkAuthTokenFail.type, checkAuthTokenError.type]);
  if (accessToken.value !== authorization || accessToken.renewal) return;
  if (outcome.type === checkAuthTokenSuccess.type && (outcome as unknown as { data: boolean }).data === true) {
    yield* call(markTokenAccepted);
    // A renewal that began meanwhile tells its own outcome.
    if (!accessToken.renewal) yield* put(TokenActions.renewTokenSuccess());
  } else {
    yield* put(TokenActions.renewToken());
  }
}

/** Renews a token that is about to expire, and asks the service whether it still accepts any other. */
export function* refreshTokenIfNeeded() {
  try {
    yield* call(refresh);
  } catch (failure) {
    yield* put(TokenActions.renewTokenError(failure));
  }
}

export const tokenWatchers = () => [
  onceAtStart(serveRefusedTokens),
  latest(TokenActions.checkAuthToken, checkAuthTokenSaga),
  leading(TokenActions.renewToken, renewTokenSaga),
  takeEveryAndPut([UserActions.logout, UserActions.autoLoginFail], TokenActions.removeAuthToken),
  outlivingLogout(latest(TokenActions.removeAuthToken, removeAuthToken)),
  every(TokenActions.setAuthToken, setAuthToken),
];
