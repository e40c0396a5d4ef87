import type { Locator, Route } from '@playwright/test';
import { newScan, scanEntry } from '#sandbox/scan';
import { UNKNOWN_CODE } from '#sandbox/seed/packageCatalog';
import { weekend } from '#sandbox/seed/shoppingLists';
import { demoUser, friendUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { answer, button, lastButton, sheet, type App } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { keepScanCardsOpen } from './support/keepScanCardsOpen';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

test.use({ locale: 'en-SE', geolocation: { latitude: 59.3343, longitude: 18.0625 }, permissions: ['geolocation'] });

const row = (app: App, name: string) => app.getByRole('group', { name, exact: true }).last();
const field = (within: Locator, name: 'Name' | 'Quantity') => within.getByRole('textbox', { name });

const newestProducts = ({ state }: RunningSandbox) =>
  state.shoppingLists.at(-1)!.products.map(({ name, amount, completed }) => [name, amount, completed]);

async function drag(from: Locator, right: number, down: number) {
  await from.hover();
  const { x, y, width, height } = (await from.boundingBox())!;
  const { mouse } = from.page();
  await mouse.down();
  await mouse.move(x + width / 2 + right, y + height / 2 + down, { steps: 8 });
  await mouse.up();
}

async function passWalkthrough(app: App) {
  await lastButton(app, 'Next').click();
  await lastButton(app, 'Next').click();
  await lastButton(app, 'Got it').click();
}

test('two users share a list by its QR code, and both see the same', async ({ page, sandbox, browser }) => {
  test.slow();
  const otherPage = await browser.newPage({ baseURL: sandbox.url, viewport: DESKTOP, locale: 'en-SE' });
  const other = sandboxPage(otherPage);
  await Promise.all([signIn(page), other.openSignedIn(friendUser)]);

  await test.step('the first gets a list, and types three products', async () => {
    await openLink(page, 'shopping-lists-view');
    await expect(page.getByText('Feel free to rename it.')).toBeVisible();
    await lastButton(page, 'Close').click();
    await expectAccessible(page);
    await lastButton(page, /^0 Shopping list/).click();
    await expect(page.getByText('No products added')).toBeVisible();
    const entry = field(row(page, 'Add product'), 'Name');
    for (const names of [['Milk'], ['Eggs', 'Tea']]) {
      await lastButton(page, 'Add product').click();
      await lastButton(page, 'Add manually').click();
      for (const name of names) {
        await expect(entry).toBeFocused();
        await page.keyboard.type(`${name}\n`);
        await expect(row(page, name)).toBeVisible();
      }
      if (names.length === 1) await passWalkthrough(page);
    }
    await lastButton(page, 'Cancel').click();
    await expectAccessible(page);
  });

  await test.step('the second holds the drawn code before the camera, and joins', async () => {
    await lastButton(page, 'Invite to shopping list').click();
    const code = page.getByRole('img', { name: 'QR code of your invitation' });
    await expect(code).toBeVisible();
    await expectAccessible(page);
    const body = await code.screenshot();
    await lastButton(page, 'Previous').click();
    await otherPage.route('**/sandbox/qr?*', (route) => route.fulfill({ body }));
    const invitation = other.section('Invitations').getByRole('listitem').filter({ hasText: 'Shopping list' });
    await invitation.getByRole('button', { name: 'Show as QR code' }).click();
    await expect(other.app.getByText('Demo Recycler invited you to the shopping list')).toBeVisible({
      timeout: 20_000,
    });
    await other.button('Accept').click();
    await other.button(/^3 Shopping list/).click();
    await passWalkthrough(other.app);
  });

  await test.step('one edits and deletes, the other ticks', async () => {
    await field(row(page, 'Milk'), 'Name').fill('Oat milk');
    await field(row(page, 'Eggs'), 'Quantity').fill('0');
    await expect(lastButton(page, 'Save')).toBeDisabled();
    await field(row(page, 'Eggs'), 'Quantity').fill('12');
    await lastButton(page, 'Save').click();
    await drag(row(page, 'Tea'), -120, 0);
    await lastButton(page, 'Remove Tea').click();
    await expect(row(page, 'Tea')).toBeHidden();

    await drag(row(other.app, 'Tea'), 0, 200);
    await other.app.getByRole('checkbox', { name: 'Oat milk' }).click();
    await expect(other.app.getByText('Completed (1)')).toBeVisible();
    await drag(row(page, 'Eggs'), 0, 200);
    for (const app of [page, other.app]) {
      await expect(app.getByRole('checkbox', { name: 'Oat milk' })).toBeChecked();
      await expect(field(row(app, 'Eggs'), 'Quantity')).toHaveValue('12');
      await expect(app.getByRole('checkbox')).toHaveCount(2);
    }
  });

  await test.step('the first renames the list and removes the second, who is told', async () => {
    await lastButton(page, 'Settings').click();
    await expect(page.getByText('You (Admin)')).toBeVisible();
    await expectAccessible(page);
    const name = page.getByRole('textbox', { name: 'Name' }).last();
    await name.fill('Flat');
    await lastButton(page, 'Save').click();
    await expect(lastButton(page, 'Save')).toBeHidden();
    sandbox.state.shoppingLists.at(-1)!.name = 'Home'; // on another phone
    await lastButton(page, 'Remove Friendly Neighbour').click();
    await expect(name).toHaveValue('Home');
    await expect(page.getByText('Friendly Neighbour')).toBeHidden();

    await drag(row(other.app, 'Eggs'), -120, 0);
    await other.button('Remove Eggs').click();
    await expect(other.sheet('You don’t have access to the shopping list')).toBeVisible();
    await other.button('Close').click();
    await expect(other.button(/^3 Weekend/).first()).toBeVisible(); // a hint may hold another
    await expect(other.button(/^\d (Home|Shopping list)/)).toBeHidden();

    await lastButton(page, 'Delete list').click();
    await expect(page.getByText('Are you sure you want to delete “Home”?')).toBeVisible();
    await answer(page, 'Delete list');
    await expect(lastButton(page, 'Add shopping list')).toBeVisible();
    expect(sandbox.state.shoppingLists.map(({ id }) => id)).toEqual([weekend.id]);
  });
  await otherPage.close();
});

test.describe('on the sandbox’s page', () => {
  test.use({ viewport: DESKTOP });

  test('a product goes from its card into a new list, out of it and in again', async ({ page, sandbox }) => {
    const { app, sheet, show, openSignedIn } = sandboxPage(page);
    await keepScanCardsOpen(page);
    await openSignedIn();
    await show('Orange juice, 1 l');
    await lastButton(app, 'Add to shopping list').click({ timeout: 20_000 });
    await expect(sheet('Keep track on what to buy')).toBeVisible();
    await lastButton(app, 'Create list and add item').click();
    await expect(app.getByText('added to Shopping list').first()).toBeVisible(); // also over the closing card
    expect(newestProducts(sandbox)).toEqual([['Orange juice, 1 l', 1, false]]);

    await show('Oat drink, 1 l');
    await lastButton(app, 'Add to shopping list').click({ timeout: 20_000 });
    await lastButton(sheet('Oat drink, 1 l'), 'Remove').click();
    await expect(app.getByText('removed from Shopping list')).toBeVisible();
    await lastButton(app, 'Add to shopping list').click();
    await lastButton(app, /added to Shopping list/).click();
    await expect(lastButton(app, /^2 Shopping list/)).toBeVisible();

    // After a restart, a card knows by itself what is on the list.
    const { code, name } = sandbox.state.packages.find((one) => one.name.startsWith('Green pesto'))!;
    sandbox.state.shoppingLists.at(-1)!.products.push({ id: 'pesto', code, name, amount: 1, completed: false });
    await page.reload();
    await app.getByTestId('Home_tap').waitFor();
    await show('Green pesto, 190 g');
    await expect(lastButton(sheet('Green pesto'), 'Remove')).toBeVisible({ timeout: 20_000 });
  });
});

test('an invitation outlasts a failed accept, and 45 scans come into the list in three pages', async ({
  page,
  sandbox,
}) => {
  const { state, steer } = sandbox;
  const product = state.packages[0]!;
  const scans = Array.from({ length: 44 }, () => newScan({ owner: demoUser.id, product, code: product.code }));
  scans.push(newScan({ owner: demoUser.id, product: null, code: UNKNOWN_CODE }));
  state.history = scans.map(scanEntry);
  const asked: (string | null)[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith('/scans')) asked.push(searchParams.get('page'));
  });
  await signIn(page);

  await openLink(page, 'shoppingList?code=EXPIRED');
  await expect(page.getByRole('dialog', { name: 'Link expired' })).toBeVisible();
  await lastButton(page, 'Close').click();
  await openLink(page, 'shoppingList?code=WEEKEND');
  await expect(lastButton(page, 'Accept')).toBeVisible();
  await expectAccessible(page);
  steer.disturb({ on: 'PATCH /shoppingList/:id/members/accept', status: 422, error: 'Not now.', times: 1 });
  await lastButton(page, 'Accept').click();
  await expect(page.getByText('Not now.')).toBeVisible();
  await lastButton(page, 'Close').click();
  await openLink(page, 'shopping-lists-view');
  await lastButton(page.getByRole('dialog', { name: /We created a list/ }), 'Close').click();
  await lastButton(page, 'Accept').click();
  await lastButton(page, /^3 Weekend/).click();
  await passWalkthrough(page);

  steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', status: 400, error: 'No ticks.', times: 1 });
  await page.getByRole('checkbox', { name: 'Bananas' }).click();
  await expect(page.getByText('No ticks.')).toBeVisible();
  await lastButton(page, 'Close').click();
  await expect(page.getByRole('checkbox', { name: 'Bananas' })).not.toBeChecked();

  steer.disturb({ on: 'GET /scans', status: 400, times: 1 });
  await lastButton(page, 'Add product').click();
  await lastButton(page, 'Select products from your history').click();
  await lastButton(page, 'Try again').click();
  const rows = page.getByRole('checkbox', { name: /Last scanned/ });
  await rows.nth(1).click();
  await lastButton(page, 'Add 1').click();
  await rows.filter({ hasText: UNKNOWN_CODE }).click();
  await expectAccessible(page);
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded();
    expect(await rows.count()).toBe(45);
  }).toPass();
  await rows.last().click();
  await lastButton(page, 'Add 3 products').click();
  await expect(field(row(page, product.name), 'Quantity')).toHaveValue('3');
  await expect(field(row(page, UNKNOWN_CODE), 'Name')).toHaveValue(UNKNOWN_CODE);
  expect(asked).toEqual(['1', '1', '2', '3']);
});

test('refused products all come back to be saved again, and the last list gives way to a new one', async ({
  page,
  sandbox,
}) => {
  sandbox.state.shoppingLists[0]!.members.push(demoUser.id);
  await signIn(page);
  await openLink(page, 'shopping-lists-view');
  await expect(lastButton(page, /^3 Weekend/)).toBeVisible();
  await expect(page.getByRole('dialog'), 'the app has not made this list').toHaveCount(0);
  await lastButton(page, /^3 Weekend/).click();
  await passWalkthrough(page);

  const held: Route[] = [];
  await page.route('**/product/manually', (route) => (held.length < 2 ? held.push(route) : route.continue()));
  await lastButton(page, 'Add product').click();
  await lastButton(page, 'Add manually').click();
  const entry = field(row(page, 'Add product'), 'Name');
  for (const name of ['Milk', 'Eggs']) {
    await expect(entry).toBeFocused();
    await page.keyboard.type(`${name}\n`);
  }
  await expect.poll(() => held.length).toBe(2);
  for (const [index, route] of held.entries()) {
    await route.fulfill({ status: 400, json: { success: false, error: `Refusal ${index}` } });
    await expect(page.getByText(`Refusal ${index}`)).toBeVisible();
    await lastButton(page, 'Close').click();
  }
  for (const name of ['Milk', 'Eggs']) {
    await expect(entry).toHaveValue(name);
    await lastButton(page, 'Save product').click();
    await expect(row(page, name)).toBeVisible();
  }

  const on = 'POST /shoppingList/:id/product/manually';
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  await entry.fill('Tea');
  await lastButton(page, 'Save product').click();
  await expect(row(page, 'Tea')).toBeVisible();
  expect(newestProducts(sandbox).filter(([name]) => name === 'Tea')).toHaveLength(1);

  // The row for the next product stands open.
  await field(row(page, 'Tea'), 'Quantity').fill('3');
  await lastButton(page, 'Save').click();
  await expect.poll(() => newestProducts(sandbox)).toContainEqual(['Tea', 3, false]);

  await lastButton(page, 'Settings').click();
  await lastButton(page, 'Leave list').click();
  await answer(page, 'Leave list');
  await expect(page.getByRole('dialog', { name: /We created a list/ })).toBeVisible();
  await expect(lastButton(page, /^0 Shopping list/)).toBeVisible();
});

test('what happens to one list stays off the other screens', async ({ page, sandbox }) => {
  const { state } = sandbox;
  state.shoppingLists = ['Home', 'Boat'].map((id) => ({
    ...weekend,
    id,
    name: id,
    members: [friendUser.id, demoUser.id],
  }));
  await signIn(page);
  await openLink(page, 'shopping-lists-view');

  const held: Route[] = [];
  await page.route('**/product/manually', (route) => held.push(route));
  sandbox.hold({ on: 'GET /shoppingList/:id', times: 1 });
  await lastButton(page, /^3 Boat/).click();
  await lastButton(page, 'Add product').click();
  await lastButton(page, 'Add manually').click();
  await expect(field(row(page, 'Add product'), 'Name')).toBeFocused();
  await page.keyboard.type('Rope\n');
  await expect.poll(() => held.length).toBe(1);
  await lastButton(page, 'Previous').click();
  await lastButton(page, /^3 Home/).click();
  await passWalkthrough(page);
  const fetchedAgain = page.waitForResponse('**/shoppingList/Home');
  await held[0]!.continue();
  await fetchedAgain;
  await expect(row(page, 'Bananas')).toBeVisible();

  await lastButton(page, 'Settings').click();
  state.shoppingLists[0]!.members = [friendUser.id];
  await page.getByRole('textbox', { name: 'Name' }).last().fill('Flat');
  const refused = page.waitForResponse('**/shoppingList/Home');
  await lastButton(page, 'Save').click();
  await expect(page.getByText('You don’t have access to the shopping list.')).toBeVisible();
  await refused;
  await lastButton(page, 'Close').click();
  await lastButton(page, 'Previous').click();
  await expect(sheet(page, 'You don’t have access to the shopping list')).toBeVisible();
});

test('the first hint finds its list also where so few frames are drawn that the screen still slides', async ({
  page,
}) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await signIn(page);
  await page.getByTestId('Home_tap').click();
  const lists = lastButton(page, /shopping list/i);
  await lists.scrollIntoViewIfNeeded();
  await page.evaluate(() => {
    const drawLate = (act: FrameRequestCallback) => setTimeout(() => act(performance.now()), 150);
    window.requestAnimationFrame = drawLate as unknown as typeof requestAnimationFrame;
  });
  await lists.click();
  const list = button(sheet(page), /Shopping list/);
  await expect(list).toBeVisible();
  await expect.poll(async () => (await list.boundingBox())!.x).toBe(0);
});
