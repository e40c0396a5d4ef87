import type { Page } from '@playwright/test';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';

/** What the app has left in a browser's `localStorage`, by name. */
export type SavedStorage = Record<string, object>;

/** Of somebody who has chosen a country before, and was asked for a rating. */
export const visitorStorage: SavedStorage = {
  'app/persist:root': {
    appSettings: JSON.stringify({ tobrinOnboardingSeen: true, firstRun: false, isRateModalWasShown: true }),
  },
};

/** Of somebody who has signed in before. */
export const signedInStorage = ({ id, email }: { id: number; email: string }, accessToken?: string): SavedStorage => ({
  'app/persist:root': { user: JSON.stringify({ id, email }) },
  'device/Ermoloven/authorizationToken': { accessToken },
});

export const userStorage = ({ state }: RunningSandbox) => signedInStorage(demoUser, issueToken(state, demoUser));

/** Adds to what the page remembers, whenever it loads. */
export const addToStorage = (page: Page, memory: SavedStorage) =>
  page.addInitScript((entries) => {
    for (const [name, value] of entries) {
      localStorage[name] = JSON.stringify({ ...JSON.parse(localStorage[name] ?? '{}'), ...value });
    }
  }, Object.entries(memory));
