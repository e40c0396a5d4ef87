import { chromium, type Browser } from '@playwright/test';
import type { RunningSandbox } from '#sandbox/server';
import type { SavedStorage } from '../../e2e/support/savedStorage';
import { findChromium } from '../../tools/chromium.mjs';

export const launch = async () => chromium.launch({ executablePath: await findChromium() });

/** A phone that has never loaded anything, with what the app remembers of its user. */
export const newBrowserContext = (browser: Browser, { url }: RunningSandbox, memory: SavedStorage = {}) =>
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
