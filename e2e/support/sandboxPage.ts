import type { Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';
import { closeCelebrations } from './closeCelebrations';
import { skipFirstRun } from './signIn';

export const DESKTOP = { width: 1440, height: 900 };

/** Keeps every folded section of the page open. */
function unfoldAll() {
  if (window !== top) return;
  new MutationObserver(() =>
    document.querySelectorAll('details[name]').forEach((fold) => {
      fold.removeAttribute('name');
      fold.setAttribute('open', '');
    }),
  ).observe(document, { childList: true, subtree: true });
}

/** Drives the sandbox's page and the app in its frame, by clicks as a visitor does. */
export function sandboxPage(page: Page, { keepsCelebrations = false } = {}) {
  const app = page.frameLocator('iframe[title=Tobrin]');
  const button = (name: string | RegExp) => app.getByRole('button', { name, exact: true });
  const section = (name: string) => page.getByRole('region', { name });

  /** From the welcome screen. */
  async function logIn({ fullname } = demoUser) {
    if (!keepsCelebrations) await closeCelebrations(page, app);
    await page.getByRole('button', { name: `Fill in ${fullname}` }).click();
    await app.getByTestId('BTN_LOGIN').last().click();
    await button('Continue with email').or(app.getByTestId('fld-username')).first().click();
    await page.getByText('The form is filled in').waitFor({ state: 'attached' });
    await app.getByTestId('btn-login').click();
    await app.getByTestId('Home_tap').waitFor();
  }

  return {
    /** The app in the frame, and its buttons and sheets by name. */
    app,
    button,
    sheet: (name: string) => app.getByRole('dialog', { name }),
    /** A section of the page, by its title. */
    section,
    /** The lines of what the phone and the service have sent, newest first. */
    outside: section('The world outside').getByRole('listitem'),
    logIn,
    /** Opens the page with somebody signed in, and all its sections open. */
    async openSignedIn(user = demoUser) {
      await skipFirstRun(page);
      await page.addInitScript(unfoldAll);
      await page.goto('/');
      await logIn(user);
    },
    /** Holds a thing of any shelf before the camera. */
    show: (name: string) => page.getByRole('button', { name, exact: true }).click(),
    /** Puts the phone by a station: "in Oslo", "where I am". */
    goTo: (label: string) => section('Drop off').getByRole('combobox').selectOption({ label }),
  };
}

export type SandboxPage = ReturnType<typeof sandboxPage>;
