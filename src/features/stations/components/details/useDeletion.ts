import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { selectIsOnline } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { StationActions } from '../../stationSlice';

const { yes, cancel } = messages.app.commons.navigation;

/** Deletes a station when the user is sure. */
export function useDeletion(id: string, onDeleted: () => void) {
  const dispatch = useDispatch();
  const text = useText();
  const isOnline = useSelect(selectIsOnline);
  const [isDeleting, setIsDeleting] = useState(false);

  function onFailed() {
    setIsDeleting(false);
    if (isOnline) alert('', text(messages.app.form.error.unknown), [{ text: text(yes) }]);
  }

  function deleteStation() {
    setIsDeleting(true);
    dispatch(StationActions.deleteStation({ id }, onDeleted, onFailed));
  }

  return {
    isDeleting,
    askToDelete: () =>
      alert('', text(messages.app.stations.details.deleteQuestion), [
        { text: text(yes), onPress: deleteStation },
        { text: text(cancel), style: 'cancel' },
      ]),
  };
}
