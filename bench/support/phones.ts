import { chromium, type Browser, type Page } from '@playwright/test';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { findChromium } from '../../tools/chromium.mjs';

export const launch = async () => chromium.launch({ executablePath: await findChromium() });

type Memory = Record<string, unknown>;

const slices = (state: Record<string, object>) =>
  Object.fromEntries(Object.entries(state).map(([name, slice]) => [name, JSON.stringify(slice)]));

/** Of somebody who has chosen a country before. */
export const visitorMemory: Memory = { 'app/persist:root': slices({ appSettings: { tobrinOnboardingSeen: true } }) };

export const userMemory = ({ state }: RunningSandbox): Memory => ({
  'app/persist:root': slices({ user: { id: demoUser.id, email: demoUser.email } }),
  'device/Ermoloven/authorizationToken': { accessToken: issueToken(state, demoUser) },
});

/** A phone that has never loaded anything, with what the app remembers of its user. */
export const newPhone = (browser: Browser, { url }: RunningSandbox, memory: Memory = {}) =>
  browser.newContext({
    baseURL: url,
    viewport: { width: 390, height: 844 },
    locale: 'en-GB',
    storageState: {
      cookies: [],
      origins: [
        {
          origin: url,
          localStorage: Object.entries(memory).map(([name, value]) => ({ name, value: JSON.stringify(value) })),
        },
      ],
    },
  });

/** After its start the app loads its other screens one by one. */
export async function untilLoadedAhead(page: Page) {
  while (await page.waitForRequest('**/*.js', { timeout: 1500 }).catch(() => false));
}
