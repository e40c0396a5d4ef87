import type { Page } from '@playwright/test';
import { appInternals } from '../support/appInternals';

declare global {
  /** What the page notes: the screen in front, the one last pressed on, and what shouldn't have happened. */
  var watched: { screen: string; pressedOn: string; surprises: string[] };
}

type NavigationState = { type?: string; index?: number; routes: { name: string; state?: NavigationState }[] };

/** Runs in the page ahead of the app, to hear of each press before the app obeys. */
export function trackPressedScreen() {
  globalThis.watched = { screen: '', pressedOn: '', surprises: [] };
  /** What is open: sheets by their labels, screens and steps by their headings. */
  const readNames = () =>
    [...document.querySelectorAll('[role=dialog], [role=alertdialog], h1, h2, [role=heading]')].map(
      (element) => element.ariaLabel || element.textContent,
    );
  let first: { control?: Element | null; names: string[] } = { names: [] };
  let check = 0;

  function hear({ target, detail: taps }: UIEvent) {
    clearTimeout(check);
    const control = (target as Element).closest('button, [role], [tabindex]');
    if (taps < 2 || control === first.control) watched.pressedOn = watched.screen;
    if (taps < 2) {
      first = { control, names: readNames() };
    } else if (taps === 2 && first.control?.role && control !== first.control) {
      // It isn't meant for what the first half of the double tap has put there.
      const opened = readNames().filter((name) => !first.names.includes(name));
      check = window.setTimeout(() => {
        const lost = opened.find((name) => !readNames().includes(name));
        if (lost) watched.surprises.push(`A second tap takes "${lost}" from ${watched.screen}`);
      }, 500);
    }
  }

  for (const press of ['mousedown', 'keydown'] as const) addEventListener(press, hear, { capture: true });
}

/** Has the page note each screen that gives way to another though nothing was pressed on it. */
export async function watchScreens(page: Page) {
  const app = await appInternals(page);
  await app.evaluate(({ navigation }) => {
    /** With the screens below, as `App/Balance/BalanceMain/Voucher`. */
    const pathOf = ({ type, routes, index = routes.length - 1 }: NavigationState): string => {
      const path = routes.slice(type === 'stack' ? 0 : index, index + 1).map(({ name }) => name);
      const inner = routes[index]!.state;
      return [...path, ...(inner ? [pathOf(inner)] : [])].join('/');
    };
    const { linkOpener } = globalThis.standIns!;
    const simulateLink = linkOpener!.simulateLink as (link: string) => void;
    linkOpener!.simulateLink = (link: string) => {
      watched.pressedOn = watched.screen;
      simulateLink(link);
    };
    const readScreen = () => pathOf(navigation.getRootState() as NavigationState);
    watched.screen = readScreen();
    navigation.addListener('state', () => {
      const left = watched.screen;
      watched.screen = readScreen();
      if (watched.screen !== left && watched.pressedOn !== left)
        watched.surprises.push(`Though nothing was pressed, ${left} gives way to ${watched.screen}`);
      // A login leads on to where a link has waited for it.
      if (left.startsWith('Auth')) watched.pressedOn = watched.screen;
    });
  });
}
