import { readRefusal } from '#/api/rest/readRefusal';
import type { RootState } from '#/app/reducers';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { notSentText } from '#/core/appNotification/tellNotSent';
import { errorCodesMapLocales } from '#/core/constants';
import messages, { formatMessage } from '#/i18n/messages';
import type { Failure } from './components/FailurePopup';

const { errorTitle, errorBody, tooCloseErrorTitle } = messages.app.stations.createStation.form;

/** Why the service has not taken a station, unless another popup says it. */
export function explainRefusal(rejection: unknown, state: RootState): Failure | undefined {
  const { isCancelled, isServiceDown, isUnconfirmed, code = '', title, text, message } = readRefusal(rejection);
  const known = errorCodesMapLocales[code];
  if (known) return { title: formatMessage(known.title), description: formatMessage(known.desc) };
  if (title) return { title, description: text };
  if (isUnconfirmed) return { description: message };
  if (isCancelled || isServiceDown || selectShowCheckNetworkPopup()(state)) return undefined;
  if (!message) return { title: formatMessage(errorTitle), description: notSentText() };
  const isUnsuccessful = /unsuccessful/i.test(message);
  return {
    title: formatMessage(isUnsuccessful ? errorTitle : tooCloseErrorTitle),
    description: isUnsuccessful ? formatMessage(errorBody) : message,
  };
}
