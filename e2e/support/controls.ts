import { expect, type FrameLocator, type Locator, type Page } from '@playwright/test';

/** The app on a page of its own, in the frame of the sandbox's page, or a part of it. */
export type App = Page | FrameLocator | Locator;
type Name = string | RegExp;

/** By its whole name; a pattern finds it by a part. */
export const button = (app: App, name: Name) => app.getByRole('button', { name, exact: true });
/** Where a sheet may lie over a button of the same name. */
export const lastButton = (app: App, name: Name) => button(app, name).last();
export const textBox = (app: App, name: Name) => app.getByRole('textbox', { name, exact: true });
export const heading = (app: App, name: Name) => app.getByRole('heading', { name });
export const sheet = (app: App, name: Name = '') => app.getByRole('dialog', { name });
export const tab = (app: App, name: Name) => app.getByRole('tab', { name });

export async function press(app: App, ...names: Name[]) {
  for (const name of names) await button(app, name).click();
}

/** Answers the question that is open. */
export const answer = (app: App, name: Name) => app.getByRole('alertdialog').getByRole('button', { name }).click();

export async function closeSheet(page: Page, name: Name) {
  await sheet(page, name).waitFor();
  await page.keyboard.press('Escape');
  await expect(sheet(page, name)).toBeHidden();
}
