import { simulateBackButton } from '#/platform/backButton';

const standsOn = () => (history.state as { backSteps?: number } | null)?.backSteps;

let wanted = 0;
let current = standsOn() ?? 0;
let isTravelling = false;

function settle() {
  if (isTravelling) return;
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
  const reached = standsOn();
  if (reached === undefined) history.replaceState({ backSteps: before + 1 }, '');
  current = reached ?? before + 1;
  if (!isTravelling) for (let step = current; step < before; step++) simulateBackButton();
  isTravelling = false;
  settle();
});
