import { AppState as NativeAppState, type AppStateStatus } from 'react-native';
import type { AppState, AppStateName } from './types';

export type * from './types';

const toName = (status: AppStateStatus): AppStateName =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const appState: AppState = {
  get current() {
    return toName(NativeAppState.currentState);
  },
  subscribe(listener) {
    const subscription = NativeAppState.addEventListener('change', (status) => listener(toName(status)));
    return () => subscription.remove();
  },
};
