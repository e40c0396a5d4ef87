import { call, put } from 'typed-redux-saga';
import type { ApiEnvelope } from '#/api/rest/Api';
import type { RequestFailure } from '#/api/rest/ApiRequest';
import { checkStationStatus } from '#/api/rest/endpoints';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { AppActions } from '#/core/app/appSlice';
import { errorCodesMapLocales } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_KIND_OF_STATION_NEW } from '#/core/routes';
import { formatMessage } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import type { StationActions } from './stationSlice';

const refusals: Record<string, (typeof errorCodesMapLocales)[keyof typeof errorCodesMapLocales] | undefined> =
  errorCodesMapLocales;

/** Whether the service takes a further station from this user. An alert says why not. */
function* mayCreateStation(type: string) {
  try {
    yield* call(waitForRenewal);
    const { body } = yield* call(async () => checkStationStatus({ type }));
    return Boolean(body.success);
  } catch (err) {
    const { status, response } = err as RequestFailure;
    const refusal = refusals[(response?.body as ApiEnvelope | undefined)?.error_code ?? ''];
    if (refusal) alert(formatMessage(refusal.title), formatMessage(refusal.desc));
    // No other failure shows anything, but an expired token has to be renewed.
    else if (status === 401) yield* put(AppActions.requestHandleError({ err }));
    return false;
  }
}

export function* checkStationAllowance({ data, resolve }: ReturnType<typeof StationActions.checkStationAllowance>) {
  const isAllowed = yield* call(mayCreateStation, data.type);
  resolve?.(isAllowed);
}

export function* createStationFromSearch() {
  if (yield* call(mayCreateStation, 'review')) navigate(SCANNER_CREATE_STATION_KIND_OF_STATION_NEW);
}
