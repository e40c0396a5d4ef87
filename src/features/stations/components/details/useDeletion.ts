import { readRefusal } from '#/api/rest/readRefusal';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { askUser } from '#/ui/askUser';
import { useRequest } from '#/ui/useRequest';
import { StationActions } from '../../stationSlice';

const { yes, cancel } = messages.app.commons.navigation;

/** Deletes a station when the user is sure. */
export function useDeletion(id: string, onDeleted: () => void) {
  const text = useText();
  const { run, isRunning } = useRequest(StationActions.deleteStation);

  function fail(refusal: unknown) {
    const { isCancelled, isOffline } = readRefusal(refusal);
    if (!isCancelled && !isOffline) alert('', text(messages.app.form.error.unknown), [{ text: text(yes) }]);
  }

  async function askToDelete() {
    const isSure = await askUser('', text(messages.app.stations.details.deleteQuestion), [
      { text: text(yes) },
      { text: text(cancel), style: 'cancel' },
    ]);
    if (isSure) void run({ id }, onDeleted).catch(fail);
  }

  return { isDeleting: isRunning, askToDelete };
}
