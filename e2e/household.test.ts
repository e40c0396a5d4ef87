import type { Locator, Page } from '@playwright/test';
import { balanceOf } from '#sandbox/ledger';
import { addToBag } from '#sandbox/recycling';
import { neighbours } from '#sandbox/seed/households';
import { demoUser, friendUser, type User } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { answer, heading, lastButton, sheet } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

const OAT_DRINK = '9520001100215';
const YOGHURT = '9520001100345';
const JUICE = '9520001200175';
const PESTO = '9520001300615';

test.use({ locale: 'en-SE', geolocation: { latitude: 59.3343, longitude: 18.0625 }, permissions: ['geolocation'] });

const openBag = (page: Page) => lastButton(page, /^(Your bag|Family|Neighbours), \d+$/).click();
const openLink = (page: Page, code: string) =>
  page.evaluate((link) => void (location.hash = link), `gettobrin://group?code=${code}`);

/** With the mouse, and from a row that a click would open. */
async function pullDown(page: Page, row: Locator) {
  await row.hover();
  const { x, y } = (await row.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x, y + 150, { steps: 3 });
  await page.mouse.up();
}

const scan = (sandbox: RunningSandbox, user: User, codes: string[], groupId?: string) =>
  addToBag(
    sandbox,
    user,
    codes.map((code) => ({ code, groupId })),
  );

test('two users fill one bag, and each is paid for their own packages', async ({ page, sandbox, browser }) => {
  test.slow();
  const { state } = sandbox;
  const points = (user: User) => balanceOf(state, user).points;
  const before = [points(demoUser), points(friendUser)];
  scan(sandbox, demoUser, [OAT_DRINK, YOGHURT, PESTO]);

  const otherPage = await browser.newPage({ baseURL: sandbox.url, viewport: DESKTOP, locale: 'en-SE' });
  const other = sandboxPage(otherPage);
  await Promise.all([signIn(page), other.openSignedIn(friendUser)]);

  await test.step('the first creates a bag and moves her packages into it', async () => {
    await openBag(page);
    await lastButton(page, 'Your bag').click();
    await lastButton(page, 'Add new bag').click();
    const name = page.getByLabel('Give your bag a name');
    await name.fill('Family!');
    await expect(page.getByText('Not correct')).toBeVisible();
    await expect(lastButton(page, 'Create bag')).toBeDisabled();
    await expectAccessible(page);
    await name.fill(' Family ');
    await page.getByRole('radio', { name: 'Yellow', exact: true }).click();
    await lastButton(page, 'Create bag').click();
    await expect(heading(page, 'Move your packages?')).toBeVisible({ timeout: 15_000 });
    await expectAccessible(page);
    await lastButton(page, 'Yes, move them').click();
    await expect(page.getByText('3 packages', { exact: true })).toBeVisible({ timeout: 15_000 });
    expect(state.households.at(-1)).toMatchObject({ name: 'Family', color: '#FFD646' });
  });

  await test.step('the second holds the drawn QR code before the camera, and joins', async () => {
    await lastButton(page, 'Invite').click();
    const code = page.getByRole('img', { name: 'QR code of your invitation' });
    await expect(code).toBeVisible();
    await expectAccessible(page);
    const picture = (await code.screenshot()).toString('base64');
    await otherPage.route('**/sandbox/qr?*', (route) => route.fulfill({ body: Buffer.from(picture, 'base64') }));
    const row = other.section('Invitations').getByRole('listitem').filter({ hasText: 'Family' });
    await row.getByRole('button', { name: 'Show as QR code' }).click();
    await expect(other.sheet('Demo Recycler wants to share the ”Family” bag with you.')).toBeVisible({
      timeout: 20_000,
    });
    await other.button('Accept').click();
    await expect(other.app.getByText('3 packages', { exact: true })).toBeVisible();
    await other.button('Previous').click();
    await other.show('Orange juice, 1 l');
    await expect(other.sheet('Orange juice, 1 l')).toBeVisible({ timeout: 20_000 });
    expect(state.scans.at(-1)).toMatchObject({
      code: JUICE,
      owner: friendUser.id,
      groupId: state.households.at(-1)!.id,
    });
    await otherPage.close();
  });

  await test.step('the first takes a package out, and drops the bag off', async () => {
    await lastButton(page, 'Previous').click();
    await expect(page.getByText('Friendly Neighbour')).toBeVisible();
    await expect(page.getByText('Invite others')).toBeHidden();
    state.households.at(-1)!.name = 'Home';
    await pullDown(page, page.getByText('Friendly Neighbour'));
    await expect(lastButton(page, 'Home')).toBeVisible();
    await lastButton(page, 'Edit').click();
    await expect(heading(page, 'Remove scanned packages')).toBeVisible();
    await expectAccessible(page);
    await page.getByRole('button', { name: 'Remove' }).nth(2).click();
    await expect(page.getByRole('button', { name: 'Remove' })).toHaveCount(3);
    await lastButton(page, 'Close').click();
    await lastButton(page, 'Unlock rewards').click();
    await lastButton(page, 'Continue').click();
    await expect(page.getByText('Total group rewards')).toBeVisible({ timeout: 20_000 });
    await expectAccessible(page);
    const [own, others] = [points(demoUser) - before[0]!, points(friendUser) - before[1]!];
    const challenge = 25; // three jars of glass in a week
    expect([own, others]).toEqual([5 + challenge, 1]);
    await expect(page.getByText('Total group rewards').locator('+ div > div').nth(1)).toHaveText('6');
    await expect(page.getByText('Your Rewards').locator('+ div > div').nth(1)).toHaveText(`${own}`);
    await expect(page.getByText('Three jars of pesto for two')).toBeVisible();
  });

  await test.step('the receipt is shared as a picture in the chosen colours, without its controls', async () => {
    const { width, height } = page.viewportSize()!;
    await page.evaluate(() => {
      navigator.share = async ({ files = [] } = {}) => {
        const picture = await createImageBitmap(files[0]!);
        const pen = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
        pen.drawImage(picture, 0, 0);
        const pixels = new Uint32Array(pen.getImageData(0, 0, picture.width, picture.height).data.buffer);
        Object.assign(window, { sharedColors: [...new Set(pixels)], sharedWidth: picture.width });
      };
    });
    await page.setViewportSize({ width, height: 500 }); // the app is drawn smaller there, and its picture is not
    await lastButton(page, 'Share').click();
    await sheet(page, 'Share').getByRole('radio', { name: 'Lilac' }).click();
    await expectAccessible(page);
    await sheet(page, 'Share').getByRole('button', { name: 'Share' }).click();
    const colors = await (await page.waitForFunction('window.sharedColors')).jsonValue();
    // As a canvas holds them: purple paper and blue ink, but not the yellow of the last swatch.
    expect(colors).toEqual(expect.arrayContaining([0xffffdfe7, 0xffcc5e00]));
    expect(colors).not.toContain(0xff46e6ff);
    expect(await page.evaluate('sharedWidth')).toBe(width);
    await page.setViewportSize({ width, height });
    await expect(sheet(page, 'Share').getByRole('radio')).toHaveCount(4);
  });

  await test.step('a capture that fails brings the controls back', async () => {
    await page.evaluate('HTMLCanvasElement.prototype.toDataURL = null');
    await sheet(page, 'Share').getByRole('button', { name: 'Share' }).click();
    await expect(sheet(page, 'Share').getByRole('radio')).toHaveCount(0);
    await expect(sheet(page, 'Share').getByRole('radio')).toHaveCount(4, { timeout: 15_000 });
  });
});

test('an invitation that has expired, one that is put off and accepted later, and leaving', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await openLink(page, 'EXPIRED');
  await expect(sheet(page, 'Link has expired')).toBeVisible();
  await expectAccessible(page);
  await lastButton(page, 'Close').click();

  await page.goto('/group?code=NEIGHBOURS');
  await expect(sheet(page, '”Neighbours”')).toBeVisible({ timeout: 15_000 });
  await expectAccessible(page);
  await lastButton(page, 'Answer later').click();
  await openBag(page);
  await lastButton(page, 'Your bag').click();
  await expect(page.getByText('Friendly Neighbour invited you to join')).toBeVisible();
  await expectAccessible(page);
  await lastButton(page, 'Accept').click();
  await expect(page.getByRole('radio', { name: /Neighbours/ })).toBeChecked();
  await page.keyboard.press('Escape');

  await lastButton(page, 'Settings').click();
  await expect(page.getByText('Can only be edited by the admin')).toBeVisible();
  await expectAccessible(page);
  await lastButton(page, 'Leave bag').click();
  const release = sandbox.hold({ on: 'DELETE /group/:id/members/leave' });
  await answer(page, 'Yes, leave bag');
  await expect(lastButton(page, 'Leave bag')).toBeDisabled();
  release();
  await expect(lastButton(page, 'Your bag')).toBeVisible();
  expect(sandbox.state.households[0]!.members).toEqual([friendUser.id]);
});

test('the creator renames a bag, removes a member, meets the limit and deletes it', async ({ page, sandbox }) => {
  const { households, users } = sandbox.state;
  const home = households[0]!;
  home.members.push(demoUser.id);
  const longName = 'demo.recycler.from.the.other.side.of.the.street@example.com';
  users.find(({ id }) => id === demoUser.id)!.fullname = longName;
  households.push(...['Cabin', 'Office', 'Club'].map((id) => ({ ...neighbours, id, name: id })));
  scan(sandbox, demoUser, [OAT_DRINK], home.id);
  scan(sandbox, friendUser, [JUICE], home.id);
  await signIn(page, friendUser);
  await openBag(page);
  await lastButton(page, 'Your bag').click();
  await lastButton(page, 'Add new bag').click();
  await sheet(page, 'Too many recycling bags').getByRole('button', { name: 'Close' }).click();
  await lastButton(page, 'Your bag').click();
  await page.getByRole('radio', { name: /Neighbours/ }).click();

  await lastButton(page, 'Settings').click();
  await expect(lastButton(page, 'Save changes')).toBeDisabled();
  await expectAccessible(page);
  await page.getByLabel('Name', { exact: true }).fill('Upstairs');
  await page.getByRole('radio', { name: 'Dark green' }).click();
  sandbox.steer.disturb({ on: 'PATCH /group/:id', status: 400, error: 'Not now', times: 1 });
  await lastButton(page, 'Save changes').click();
  await expect(page.getByRole('alert')).toHaveText('Not now');
  await page.getByRole('alert').getByRole('button').click();
  await lastButton(page, 'Save changes').click();
  await expect(lastButton(page, 'Upstairs')).toBeVisible();
  expect(home.color).toBe('#285F3C');

  await lastButton(page, 'Settings').click();
  await page.getByLabel('Name', { exact: true }).fill('Downstairs');
  const release = sandbox.hold({ on: 'PATCH /group/:id', times: 1 });
  await lastButton(page, 'Save changes').click();
  await page.goBack();
  await expect(lastButton(page, 'Upstairs')).toBeVisible();
  release();
  await expect(lastButton(page, 'Downstairs')).toBeVisible();

  await lastButton(page, 'Settings').click();
  await expect(lastButton(page, `Remove ${longName}`)).toBeInViewport({ ratio: 1 });
  await lastButton(page, `Remove ${longName}`).click();
  await answer(page, 'Yes, remove');
  await expect(page.getByText('1 package', { exact: true })).toBeVisible();
  await lastButton(page, 'Not now').click();
  await expect(page.getByText('Invite others')).toBeHidden();

  await lastButton(page, 'Settings').click();
  await lastButton(page, 'Delete bag').click();
  await answer(page, 'Yes, delete bag');
  await expect(lastButton(page, 'Your bag')).toBeVisible();
  await expect(page.getByText('1 package', { exact: true })).toBeVisible();
  await lastButton(page, 'Previous').click();
  await expect(lastButton(page, 'Your bag, 1')).toBeVisible();
});

test('the scanner introduces shared bags once, and leads to the first one', async ({ page, sandbox }) => {
  for (const { accessAndCampaign } of Object.values(sandbox.state.markets)) {
    accessAndCampaign.push({ system_id: 'SHOW_HOUSEHOLD_MODAL', name: '', type: 'access' });
  }
  scan(sandbox, demoUser, [OAT_DRINK]);
  await signIn(page);
  await expect(sheet(page, 'Recycle together')).toBeVisible();
  await expectAccessible(page);
  await lastButton(page, 'Get started').click();
  await expect(heading(page, 'Recycle together, share the rewards.')).toBeVisible();
  await expectAccessible(page);
  await lastButton(page, 'Continue').click();
  await page.getByLabel('Give your bag a name').fill('Family');
  await lastButton(page, 'Create bag').click();
  await lastButton(page, 'No, keep them private').click();
  await expect(lastButton(page, 'Family, 0')).toBeVisible();
  await expect(sheet(page, 'Recycle together')).toBeHidden();
});

test('who goes on while a bag is made is told of it, and when it is refused', async ({ page, sandbox }) => {
  await signIn(page);
  await openBag(page);
  await lastButton(page, 'Your bag').click();
  await lastButton(page, 'Add new bag').click();
  const name = page.getByLabel('Give your bag a name');
  await name.fill('Family');
  const limit = { status: 400, errorCode: 'group_max_limit', error: 'No more bags' };
  const refuse = sandbox.hold({ on: 'POST /group', times: 1, ...limit });
  await lastButton(page, 'Create bag').click();
  await lastButton(page, 'Previous').click();
  await expect(lastButton(page, 'Your bag')).toBeVisible();
  refuse();
  await expect(page.getByRole('alert')).toHaveText('No more bags');
  await page.getByRole('alert').getByRole('button').click();

  await lastButton(page, 'Your bag').click();
  await lastButton(page, 'Add new bag').click();
  await name.fill('Family');
  const agree = sandbox.hold({ on: 'POST /group', times: 1 });
  await lastButton(page, 'Create bag').click();
  await page.getByTestId('Home_tap').click();
  agree();
  await page.getByRole('alert').getByRole('link', { name: 'You can now recycle using the bag "Family".' }).click();
  await expect(lastButton(page, 'Family')).toBeVisible();
});

test('after a deletion no row stands on another, also in a window that has become lower', async ({ page, sandbox }) => {
  scan(sandbox, demoUser, [...Array<string>(17).fill(OAT_DRINK), PESTO, OAT_DRINK, OAT_DRINK]);
  await signIn(page);
  await openBag(page);
  await lastButton(page, 'Edit').click();
  const bins = page.getByRole('button', { name: /^Remove / });
  await expect(bins).toHaveCount(20);
  await page.setViewportSize({ width: 390, height: 568 });
  const pesto = bins.and(page.getByRole('button', { name: /pesto/ }));
  await pesto.hover();
  await page.mouse.wheel(0, 30);
  await pesto.click();
  await expect(pesto).toHaveCount(0);
  const places = await bins.evaluateAll((all) => all.map((bin) => bin.getBoundingClientRect().top));
  expect(new Set(places).size).toBe(places.length);
});
