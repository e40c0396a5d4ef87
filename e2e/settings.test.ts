import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { demoUser, friendUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { button, press, textBox } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { openSettings } from './support/openSettings';
import { readSnapshot } from './support/readSnapshot';
import { sendLogin, signIn, signInByHand } from './support/signIn';
import { expect, test } from './support/test';

test.use({ actionTimeout: 15_000 });

const PICTURE = 'sandbox/pictures/guide-together.png';
/** Behind the picture, where nothing is drawn. */
const PLACE = '59.33 N, 18.06 E';

const accountOf = ({ state }: RunningSandbox, { id } = friendUser) => state.users.find((user) => user.id === id)!;

async function choosePicture(page: Page) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Change profile picture');
  const buffer = Buffer.concat([readFileSync(PICTURE), Buffer.from(PLACE)]);
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
}

test('every setting reaches the service and survives a restart', async ({ page, sandbox }) => {
  test.slow();
  sandbox.state.markets.UK!.languages.push('sv');
  await signIn(page, friendUser);
  await openSettings(page);

  await press(page, 'Profile information');
  sandbox.steer.disturb({ on: 'PATCH /users/profile/picture', status: 400, times: 2 });
  for (let refusal = 0; refusal < 2; refusal++) {
    await choosePicture(page);
    await page.getByRole('alertdialog', { name: 'Image not uploaded' }).getByRole('button').click();
  }
  await choosePicture(page);
  const sent = () => [...sandbox.state.pictures.values()].at(-1);
  await expect.poll(() => sent()?.type).toBe('image/png');
  expect(sent()!.bytes.includes(PLACE)).toBe(false);

  await textBox(page, 'First name').fill('x'.repeat(33));
  await expect(button(page, 'Update profile information')).toBeDisabled();
  await textBox(page, 'First name').fill('Wrong');
  await press(page, 'Update profile information', 'Cancel');
  await expect(textBox(page, 'First name')).toHaveValue('Friendly');
  await textBox(page, 'First name').fill('Green');
  await press(page, /^Birthday/);
  await page.locator('input[type=date]').fill('1988-02-29');
  await page.keyboard.press('Enter');
  await press(page, /^Gender/);
  await page.getByRole('radio', { name: 'Non-binary' }).click();
  await press(page, 'Update profile information', 'Yes', 'OK');
  await expect(button(page, /^Birthday/)).toBeDisabled();

  await press(page, 'Email Not verified');
  await textBox(page, 'Email').fill(demoUser.email);
  await press(page, 'Update email', 'Change email');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('alert')).toHaveText('Email address is already in use.');
  await expect(textBox(page, 'Email')).toHaveValue(demoUser.email);
  await textBox(page, 'Email').fill('green@example.com');
  await press(page, 'Update email', 'Change email', 'OK');

  await press(page, 'Change password');
  await textBox(page, 'New password').fill('very-secret-1');
  await textBox(page, 'Re-enter your new password').fill('very-secret-1');
  await press(page, 'Update password', 'Yes');
  await expect(page.getByText('Your password has been updated.')).toBeVisible();

  await press(page, 'Change currency', /^Currency/);
  await page.getByRole('dialog').getByText('EUR').click();
  await press(page, 'Update', 'Yes', 'Notifications');
  await page.getByRole('switch', { name: 'Push notifications' }).click();
  await page.getByRole('switch', { name: 'Email notifications' }).press('Space');
  await press(page, 'Update notification settings', 'Yes', 'Language', /^Language.*English/);
  await page.getByRole('dialog').getByText('Svenska').click();
  await expectAccessible(page);
  await press(page, 'Save changes', 'Yes');

  await expect
    .poll(() => accountOf(sandbox))
    .toMatchObject({
      fullname: 'Green Neighbour',
      gender: 'nonBinary',
      email: 'green@example.com',
      password: 'very-secret-1',
      currency: 'EUR',
      lang: 'sv',
      push_notification_token: 'browser-push-token',
      preferences: { enable_push: true, enable_email: true },
    });
  expect(await page.evaluate(() => JSON.stringify([localStorage, standIns]))).not.toContain('very-secret-1');

  await expect.poll(async () => (await readSnapshot(page)).appSettings.locale).toBe('sv');
  await page.reload();
  await openSettings(page);
  await expect(page.getByTestId('Profile_tap').locator('img')).toHaveAttribute('src', /\/pictures\//);
  expect((await readSnapshot(page)).user).toMatchObject({
    first_name: 'Green',
    dateOfBirth: '02-29-1988',
    email: 'green@example.com',
    currency: 'EUR',
    preferences: { enabledPushNotifications: true, enabledEmailNotifications: true },
  });

  await page.getByTestId('btn-logout').click();
  await expect(page.getByTestId('BTN_LOGIN').last()).toBeVisible();
  await expect.poll(() => sandbox.state.tokens.signedOut.size).toBe(1);
});

test('phone and e-mail are verified from the settings', async ({ page, sandbox }) => {
  test.slow();
  const lastCode = () => sandbox.state.messages.at(-1)!.code;
  await signIn(page, friendUser);
  await openSettings(page);

  await press(page, 'Phone Not verified');
  await textBox(page, 'Phone number').fill('+47 406 12 345');
  await textBox(page, 'Phone number').blur();
  await expect(page.getByText('Phone numbers from this country can’t be used here.')).toBeVisible();
  accountOf(sandbox, demoUser).phone = '+447712345678';
  await textBox(page, 'Phone number').fill('77 1234 5678');
  await press(page, 'Verify phone number');
  await expect(page.getByRole('dialog', { name: 'Phone number connected to another account' })).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByRole('alert')).toHaveText('The phone is already in use');

  await expect.poll(async () => (await readSnapshot(page)).user.verificationDate).toBeTruthy();
  await page.reload();
  await openSettings(page);
  await press(page, 'Phone Not verified');
  await textBox(page, 'Phone number').fill('+447712345679');
  await press(page, 'Verify phone number');
  await expect(page.getByRole('alert')).toContainText('Please wait 2 minutes');

  const error = 'Concurrent verifications to the same number are not allowed';
  sandbox.steer.disturb({ on: 'POST /users/phone', status: 400, error, times: 2 });
  for (const minutes of [3, 6]) {
    await page.clock.setSystemTime(Date.now() + minutes * 60_000);
    await press(page, 'Verify phone number', 'OK');
  }
  await page.clock.setSystemTime(Date.now() + 9 * 60_000);
  await press(page, 'Verify phone number');
  await textBox(page, 'Digit 1 of 4').waitFor();
  await textBox(page, 'Digit 1 of 4').fill(lastCode());
  await press(page, 'Submit');
  await expect(page.getByTestId('settings-scroll')).not.toBeAttached();
  await expect(page.getByRole('alert')).toContainText('Phone number verified');
  await press(page, 'Close');

  await openSettings(page);
  await press(page, 'Phone Verified', 'Phone number verified', 'Close');
  await press(page, 'Email Not verified', 'Verify email', 'Enter code manually');
  await expect.poll(() => sandbox.state.messages).toMatchObject([{ to: friendUser.email }]);
  await textBox(page, 'Digit 1 of 4').fill(lastCode());
  await press(page, 'Continue');
  await expect(page.getByText('Email address verified')).toBeVisible();
  await openSettings(page);
  await expect(button(page, 'Email Verified')).toBeVisible();
  expect(accountOf(sandbox)).toMatchObject({ phone: '+447712345679', phone_verified: true, email_verified: true });
});

test('what another phone has changed is there when the settings open, and stays', async ({ page, sandbox }) => {
  await signIn(page, friendUser);
  const account = accountOf(sandbox);
  const elsewhere = { last_name: 'Elsewhere', email_verified: true, phone: '+447712345678', phone_verified: true };
  Object.assign(account, elsewhere);
  account.preferences.enable_email = true;
  const release = sandbox.hold({ on: 'GET /users/profile', times: 1 });
  await openSettings(page);
  await press(page, 'Phone Not verified');
  release();
  await expect(textBox(page, 'Phone number')).toHaveValue('7712345678');
  await press(page, 'Email Verified', 'Profile information');
  await textBox(page, 'First name').fill('Green');
  await press(page, 'Update profile information', 'Yes', 'OK', 'Notifications');
  await page.getByRole('switch', { name: 'Push notifications' }).click();
  await press(page, 'Update notification settings', 'Yes');
  await expect.poll(() => account.preferences).toMatchObject({ enable_push: true, enable_email: true });
  expect(account.fullname).toBe('Green Elsewhere');
});

for (const timezoneId of ['Pacific/Auckland', 'America/Los_Angeles']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });

    test('a new first name leaves the birthday alone', async ({ page, sandbox }) => {
      // In America that is still the day before.
      const date_of_birth = '1990-05-17T00:00:00.000Z';
      accountOf(sandbox, demoUser).date_of_birth = date_of_birth;
      await signIn(page);
      for (const name of ['Once', 'Twice']) {
        await openSettings(page);
        await press(page, 'Profile information');
        await expect(button(page, 'Birthday, May 17, 1990')).toBeVisible();
        await textBox(page, 'First name').fill(name);
        await press(page, 'Update profile information', 'Yes', 'OK');
        await page.reload();
      }
      expect(accountOf(sandbox, demoUser)).toMatchObject({ first_name: 'Twice', date_of_birth });
    });
  });
}

test('the legal texts and the deletion lead back to the settings as they were left', async ({ page }) => {
  await signIn(page);
  await openSettings(page);
  await press(page, 'Profile information');
  await textBox(page, 'First name').fill('Unsaved');
  await press(page, 'Privacy Policy');
  await expect(page.getByRole('tab', { name: /Privacy/, selected: true })).toBeVisible();
  await press(page, 'Previous', 'Delete my account', 'Cancel');
  await expect(textBox(page, 'First name')).toHaveValue('Unsaved');
});

test('a deleted account is forgotten by the phone and refused by the service', async ({ page, sandbox }) => {
  await signInByHand(page);
  await openSettings(page);
  await press(page, 'Delete my account');
  for (const name of ['Other', 'The rewards are too small', 'Other'])
    await page.getByRole('checkbox', { name }).click();
  await textBox(page, 'Add a comment').fill('Moving abroad');
  await expectAccessible(page);

  sandbox.steer.disturb({ on: 'POST /users/deleteAccount', status: 400, error: 'Not today.', times: 1 });
  await press(page, 'Permanently delete account', 'Yes, delete my account');
  await expect(page.getByText('Not today.')).toBeVisible();

  const logout = page.waitForResponse('**/users/logout');
  const release = sandbox.hold({ on: 'POST /users/deleteAccount', times: 1 });
  await press(page, 'Permanently delete account', 'Yes, delete my account');
  await expect(button(page, 'Cancel')).toBeDisabled();
  await page.goBack();
  await expect(button(page, 'Permanently delete account')).toBeVisible();
  release();
  expect((await logout).status()).toBe(401);
  expect(sandbox.state.deletedAccounts).toEqual([
    { id: demoUser.id, reasons: ['small_rewards'], description: 'Moving abroad' },
  ]);
  await expect
    .poll(async () => (await readSnapshot(page)).appSettings)
    .toMatchObject({ savedUserData: null, savedUserEmail: null });

  // A popup about an expired session would be in the way.
  await sendLogin(page);
  await expect(page.getByText('Please double-check your email.')).toBeVisible();
});
