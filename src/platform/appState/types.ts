import type { Listener, Unsubscribe } from '../shared/listeners';

/** "inactive" comes from iOS only: the app is in view but something lies over it. */
export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppState {
  readonly current: AppStateName;
  /** Hears every change. */
  subscribe(listener: Listener<AppStateName>): Unsubscribe;
}
