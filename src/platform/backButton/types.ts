import type { Unsubscribe } from '../shared/listeners';

export interface BackButton {
  /**
   * The last subscriber is asked first; one that answers true has handled the press, and nobody else hears of it.
   * What nobody handles goes to the system.
   */
  subscribe(handler: () => boolean): Unsubscribe;
}
