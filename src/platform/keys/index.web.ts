import { simulateBackButton } from '../backButton/index.web';

const STEPS: Record<string, number | undefined> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

const roleOf = (control: HTMLElement | null) => control?.getAttribute?.('role') ?? '';

const TEXT_FIELD = ':is(input:not([type=file]), textarea)';

/**
 * A keyboard's Escape key stands in for the phone's back button. In a field it closes the browser's suggestions, so
 * there it leaves the field only, and the screen with what was typed stays.
 */
function goBackByEscape(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  const control = event.target as HTMLElement | null;
  if (control?.matches?.(`${TEXT_FIELD}:not([role=dialog] *)`)) control.blur();
  else if (simulateBackButton()) event.preventDefault();
}

/** Space ticks a box and opens a tab, as everywhere in a browser; drawn controls know only Enter. */
function pressBySpace(event: KeyboardEvent) {
  const control = event.target as HTMLElement | null;
  if (event.key !== ' ' || !['checkbox', 'radio', 'switch', 'tab'].includes(roleOf(control))) return;
  event.preventDefault();
  control?.click();
}

/**
 * Arrows go round among radios and among tabs. In a radio group they also choose; a tab, or a radio that stands
 * loose in a sheet, would lead away, and so waits for Space or Enter.
 */
function moveByArrows(event: KeyboardEvent) {
  const control = event.target as HTMLElement;
  const role = roleOf(control);
  const step = STEPS[event.key];
  if (!step || event.altKey || event.ctrlKey || event.metaKey || !['radio', 'tab'].includes(role)) return;
  const group = control.closest<HTMLElement>('[role=radiogroup], [role=tablist], [role=dialog], [role=main]');
  const all = [...(group?.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`) ?? [])];
  const reachable = all.filter((one) => !one.closest('[inert]'));
  const next = reachable.at((reachable.indexOf(control) + step) % reachable.length);
  event.preventDefault();
  next?.focus();
  if (roleOf(group) === 'radiogroup' && next !== control) next?.click();
}

/**
 * In a code's box a digit replaces the old one, also before that is marked, and no other sign gets in. The box is emptied
 * first: else it would be full, or the same digit again would be no change.
 */
function replaceDigit(event: InputEvent) {
  const box = event.target as HTMLInputElement;
  if (event.data?.length !== 1 || !box.matches('[data-digit]')) return;
  if (/\p{Nd}/u.test(event.data)) box.value = '';
  else event.preventDefault();
}

/** In Safari `replaceDigit` empties a box too late, and the digit is lost. Android's keyboards name no key. */
function makeRoomForDigit({ key, ctrlKey, metaKey, altKey, target }: KeyboardEvent) {
  const box = target as HTMLInputElement;
  if (/^\p{Nd}$/u.test(key) && !ctrlKey && !metaKey && !altKey && box.matches?.('[data-digit]')) box.value = '';
}

/** All that keys do beyond the control that has the focus. The app's start calls it. */
export function listenToKeys() {
  // Text fields keep their keys to themselves, so these are heard before them.
  addEventListener('keydown', goBackByEscape, { capture: true });
  addEventListener('keydown', makeRoomForDigit, { capture: true });
  addEventListener('keydown', pressBySpace);
  addEventListener('keydown', moveByArrows);
  addEventListener('beforeinput', replaceDigit);
}
