import { Alert } from 'react-native';
import { waitForForeground } from '../shared/waitForForeground';
import { cancelFirst, dismissButton, isCancel } from './buttons';
import type { AlertButton, ShowAlert } from './types';

export type * from './types';

let closings = 0;

export const alert: ShowAlert = async (title, message, given) => {
  const opened = closings;
  const buttons = cancelFirst(given);
  const press = (button?: AlertButton) => (opened === closings ? button : buttons.find(isCancel))?.onPress?.();
  await waitForForeground(); // behind another app Android forgets a dialog
  if (opened !== closings) return press();
  const out = dismissButton(buttons);
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: () => press(button) })),
    // Android also takes a dialog away for the next one.
    { cancelable: Boolean(out), onDismiss: () => press(out) },
  );
};

/** The system keeps its dialogs on screen: from now on, each of their buttons is a "no". */
export const closeAlerts = () => void closings++;
