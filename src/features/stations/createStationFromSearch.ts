import { call } from 'typed-redux-saga';
import { checkStationStatus } from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { request } from '#/api/rest/request';
import { errorCodesMapLocales } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_KIND_OF_STATION_NEW } from '#/core/routes';
import { formatMessage } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import type { StationActions } from './stationSlice';

/** Whether the service takes a further station from this user. An alert says why not. */
function* mayCreateStation(type: string) {
  try {
    yield* request(checkStationStatus, { type });
    return true;
  } catch (err) {
    const refusal = errorCodesMapLocales[failureBody(err)?.error_code ?? ''];
    // No other failure shows anything.
    if (refusal) alert(formatMessage(refusal.title), formatMessage(refusal.desc));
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
