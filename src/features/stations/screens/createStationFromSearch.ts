import type { ApiEnvelope } from '#/api/rest/Api';
import { checkStationStatus } from '#/api/rest/endpoints';
import type { Failure } from '#/api/rest/handleError';
import { errorCodesMapLocales } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_KIND_OF_STATION_NEW } from '#/core/routes';
import { formatMessage } from '#/i18n/messages';
import { alert } from '#/platform/alert';

const refusals: Record<string, (typeof errorCodesMapLocales)[keyof typeof errorCodesMapLocales] | undefined> =
  errorCodesMapLocales;

/** Begins to add a station, or says why the service takes no further one from this user. */
export async function createStationFromSearch() {
  try {
    const { body } = await checkStationStatus({ type: 'review' });
    if (body.success) navigate(SCANNER_CREATE_STATION_KIND_OF_STATION_NEW);
  } catch (failure) {
    const answer = (failure as Failure).response?.body as ApiEnvelope | undefined;
    const refusal = refusals[answer?.error_code ?? ''];
    if (refusal) alert(formatMessage(refusal.title), formatMessage(refusal.desc));
  }
}
