import type { AppState, AppStateName } from './types';
import { createListeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';

export type * from './types';

const page = globalThis.document as Document | undefined;
const pageState = (): AppStateName => (page?.visibilityState === 'hidden' ? 'background' : 'active');

const listeners = createListeners<AppStateName>();
let current = pageState();

/** Puts the app into another state, as a phone would. */
export function simulateAppState(state: AppStateName) {
  if (state === current) return;
  current = state;
  listeners.tell(state);
}

standIn('appState', { simulateAppState });
page?.addEventListener('visibilitychange', () => simulateAppState(pageState()));

export const appState: AppState = {
  get current() {
    return current;
  },
  subscribe: listeners.add,
};
