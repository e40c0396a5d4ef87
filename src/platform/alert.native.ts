import { Alert } from 'react-native';
import type { ShowAlert } from './alert.types';

export type * from './alert.types';

export const alert: ShowAlert = (title, message, buttons) => Alert.alert(title, message, buttons);
