import { hearPage, tellPage } from '../shared/sandboxPage';
import { handlerChanges, isCovered, simulateBackButton } from './index';

/** Unit tests have none. */
const history = globalThis.history as History | undefined;

const mark = (backSteps: number) => history?.replaceState({ backSteps }, '');
const readMark = () => (history?.state as { backSteps?: number } | null)?.backSteps;

let steps = 0;
let wanted = 0;
let current = readMark() ?? 0;
let isTravelling = false;
let isOutOfSight = false;
mark(current);
hearPage('isOutOfSight', (value) => (isOutOfSight = value));

function settle() {
  // A link may move the app before its own entry has been counted below.
  if (isTravelling || !history || readMark() === undefined) return;
  while (current < wanted) history.pushState({ backSteps: ++current }, '');
  if (current === wanted) return;
  isTravelling = true;
  history.go(wanted - current);
}

/** On a first screen, what lies over it is a step too: else the browser would leave the app. */
function show() {
  wanted = Math.max(steps, Number(isCovered()));
  settle();
}
// One sheet may be followed by another at the same moment.
handlerChanges.add(() => queueMicrotask(show));

/** Keeps as many entries in the browser's history as there are steps back in the app: its button then takes them. */
export function showBackSteps(count: number) {
  steps = count;
  show();
}

/** Answers whether the app has a use for it. Where the sandbox's page hides the app, the button brings it back. */
function press(times: number) {
  if (isOutOfSight) tellPage('backPressed', null);
  else while (times--) if (!simulateBackButton()) return false;
  return true;
}

addEventListener('popstate', () => {
  const before = current;
  // An entry without a mark is new: somebody has opened a link by its address.
  current = readMark() ?? before + 1;
  mark(current);
  const isHandled = isTravelling || current >= before || press(before - current);
  isTravelling = false;
  // The app takes its own step back before its entries are counted.
  if (isHandled || current) setTimeout(settle);
  else history?.back();
});
