import { checkStationStatus } from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { request } from '#/api/rest/request';
import { errorCodesMapLocales } from '#/core/constants';
import messages, { formatMessage } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import type { StationActions } from './stationSlice';

/** Whether the service takes a further station from this user. An alert says why not. */
export function* checkStationAllowance({ data, resolve }: ReturnType<typeof StationActions.checkStationAllowance>) {
  try {
    yield* request(checkStationStatus, { type: data.type });
    resolve?.(true);
  } catch (err) {
    const refusal = errorCodesMapLocales[failureBody(err)?.error_code ?? ''];
    // No other failure shows anything.
    const ok = { text: formatMessage(messages.app.commons.navigation.ok) };
    if (refusal) alert(formatMessage(refusal.title), formatMessage(refusal.desc), [ok]);
    resolve?.(false);
  }
}
