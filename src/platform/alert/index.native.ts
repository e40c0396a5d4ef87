import { Alert } from 'react-native';
import type { ShowAlert } from './types';

export type * from './types';

let closings = 0;

export const alert: ShowAlert = (title, message, buttons) => {
  const opened = closings;
  const no = buttons?.find(({ style }) => style === 'cancel');
  Alert.alert(
    title,
    message,
    buttons?.map((button) => ({ ...button, onPress: () => (opened === closings ? button : no)?.onPress?.() })),
    // Android takes a dialog away for the next one.
    { onDismiss: no?.onPress },
  );
};

/** The system keeps its dialogs on screen: from now on, each of their buttons is a "no". */
export const closeAlerts = () => void closings++;
