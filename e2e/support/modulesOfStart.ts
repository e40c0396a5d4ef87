import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Page } from '@playwright/test';
import type { RunningSandbox } from '#sandbox/server';
import { addToStorage, userStorage, visitorStorage, type SavedStorage } from './savedStorage';

type Start = {
  of: string;
  memory?: (sandbox: RunningSandbox) => SavedStorage;
  position?: { latitude: number; longitude: number };
  shows: string;
  leadsOn: string;
};

/** Each with a part of the first screen on which there is something to do, and what leads on from there. */
export const STARTS: Start[] = [
  { of: 'a first visit', shows: 'LANGUAGE', leadsOn: 'LANGUAGE' },
  { of: 'a visitor who returns', memory: () => visitorStorage, shows: 'BTN_LOGIN', leadsOn: 'BTN_LOGIN' },
  { of: 'a signed-in user', memory: userStorage, shows: 'scanner_button_doneScanning', leadsOn: 'Home_tap' },
  {
    of: 'a signed-in user who lets the app see their place',
    memory: userStorage,
    position: { latitude: 51.5, longitude: -0.1 },
    shows: 'scanner_button_doneScanning',
    leadsOn: 'Home_tap',
  },
];

/** Notes the number of each module that runs. */
const NOTE_MODULES = `{
  globalThis.ranModules = [];
  let define;
  Object.defineProperty(globalThis, '__d', {
    set: (real) => (define = real),
    get: () => (run, id, needs) => define((...args) => (ranModules.push(id), run(...args)), id, needs),
  });
}`;

/** Keeps the later script from the page, unless that can't go on without it. */
export const holdLaterScript = (page: Page) =>
  page.route('**/later-*.js', async (route) => {
    if (route.request().resourceType() === 'xhr') await route.continue();
  });

/** Goes as far as the first screen, without the later script. */
export async function openStart(page: Page, sandbox: RunningSandbox, { memory, position, shows }: Start) {
  if (position) {
    await page.context().grantPermissions(['geolocation']);
    await page.context().setGeolocation(position);
  }
  if (memory) await addToStorage(page, memory(sandbox));
  await page.addInitScript(NOTE_MODULES);
  await holdLaterScript(page);
  await page.goto('/app/');
  await page.getByTestId(shows).first().waitFor();
}

/** All modules of the first scripts and of the later one, and those that have run. */
export async function readModules(page: Page, staticDir: string) {
  const names: Record<number, string> = JSON.parse(readFileSync(path.join(staticDir, 'modules.json'), 'utf8'));
  const ran = (await page.evaluate('ranModules')) as number[];
  return { all: Object.values(names), ran: ran.flatMap((id) => names[id] ?? []) };
}
