import { appState } from '../appState';
import type { Unsubscribe } from '../shared/listeners';

/** After an answer, and without one, in milliseconds. */
const LONG_PAUSE = 60_000;
const SHORT_PAUSE = 2000;
/** Where there is doubt already, silence soon tells enough. */
const TIMEOUT = 5000;

/** Asks again and again while the app is in front, and tells each time whether an answer has come, whatever it says. */
export function pollInForeground(address: string, tell: (isAnswered: boolean) => void): Unsubscribe {
  let timer: ReturnType<typeof setTimeout>;
  let request: AbortController | undefined;

  async function ask() {
    const own = (request = new AbortController());
    timer = setTimeout(() => own.abort(), TIMEOUT);
    const isAnswered = await fetch(address, { method: 'HEAD', signal: own.signal }).then(
      () => true,
      () => false,
    );
    if (request !== own) return;
    clearTimeout(timer);
    timer = setTimeout(ask, isAnswered ? LONG_PAUSE : SHORT_PAUSE);
    tell(isAnswered);
  }
  function rest() {
    clearTimeout(timer);
    request?.abort();
    request = undefined;
  }
  function turn() {
    rest();
    if (appState.current !== 'background') timer = setTimeout(ask);
  }

  const unsubscribe = appState.subscribe(turn);
  turn();
  return () => {
    unsubscribe();
    rest();
  };
}
