import { readRefusal } from '#/api/rest/readRefusal';
import type { RootState } from '#/app/reducers';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { notSentText } from '#/core/appNotification/notSentText';
import { errorCodesMapLocales } from '#/core/constants';
import messages, { formatMessage } from '#/i18n/messages';
import type { FailureTexts } from './components/FailurePopup';

const { errorTitle, errorBody, tooCloseErrorTitle } = messages.app.stations.createStation.form;

/**
 * Why the service has not taken a station, unless another popup says it. `isForPlace` when it was asked about nothing
 * but the place.
 */
export function explainRefusal(rejection: unknown, state: RootState, isForPlace = false): FailureTexts | undefined {
  const refusal = readRefusal(rejection);
  const { isCancelled, isServiceDown, isUnconfirmed, isFinal, code = '', title, text, message } = refusal;
  if (title) return { title, description: text };
  const known = errorCodesMapLocales[code];
  if (known) return { title: formatMessage(known.title), description: formatMessage(known.desc) };
  if (isUnconfirmed) return { description: message };
  if (isCancelled || isServiceDown || selectShowCheckNetworkPopup()(state)) return undefined;
  if (!message) return { title: formatMessage(errorTitle), description: notSentText() };
  if (/unsuccessful/i.test(message)) return { title: formatMessage(errorTitle), description: formatMessage(errorBody) };
  const isTooClose = isFinal && (isForPlace || code.includes('close'));
  return { title: formatMessage(isTooClose ? tooCloseErrorTitle : errorTitle), description: message };
}
