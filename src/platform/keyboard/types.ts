import type { Listener, Unsubscribe } from '../shared/listeners';

export interface Keyboard {
  /** Hears the height that the on-screen keyboard takes, 0 when it goes. iOS tells before it moves. */
  subscribe(listener: Listener<number>): Unsubscribe;
  /** What it takes now. */
  height(): number;
  hide(): void;
}
