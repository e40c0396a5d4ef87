import { simulateBackButton } from './index';

/** Unit tests have none. */
const history = globalThis.history as History | undefined;

const mark = (backSteps: number) => history?.replaceState({ backSteps }, '');
const readMark = () => (history?.state as { backSteps?: number } | null)?.backSteps;

let wanted = 0;
let current = readMark() ?? 0;
let isTravelling = false;
mark(current);

function settle() {
  // A link may move the app before its own entry has been counted below.
  if (isTravelling || !history || readMark() === undefined) return;
  while (current < wanted) history.pushState({ backSteps: ++current }, '');
  if (current === wanted) return;
  isTravelling = true;
  history.go(wanted - current);
}

/** Keeps as many entries in the browser's history as there are steps back in the app: its button then takes them. */
export function showBackSteps(count: number) {
  wanted = count;
  settle();
}

addEventListener('popstate', () => {
  const before = current;
  // An entry without a mark is new: somebody has opened a link by its address.
  current = readMark() ?? before + 1;
  mark(current);
  if (!isTravelling) for (let step = current; step < before; step++) simulateBackButton();
  isTravelling = false;
  settle();
});
