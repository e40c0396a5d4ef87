import { whenIdle } from '../shared/whenIdle';

/** Loads parts of the app that may be needed next, one after the other, while nothing else is going on. */
export async function loadAhead(parts: (() => Promise<unknown>)[]) {
  for (const load of parts) {
    await whenIdle();
    await load();
  }
}
