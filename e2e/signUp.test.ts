import type { Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';
import { button, heading, press, textBox } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { readSnapshot } from './support/readSnapshot';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { skipFirstRun } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

const welcome = (page: Page) => page.getByText('Get rewarded for sorting your waste');

/** Whichever screen a new user begins on, the sign-in screens are gone. */
const expectSignedIn = (page: Page) => expect(welcome(page)).not.toBeAttached();

async function open(page: Page, way: 'Create account' | 'Log in') {
  await skipFirstRun(page);
  await page.goto('/app/');
  await button(page, way).click();
}

async function choose(page: Page, service: string, account: string) {
  await button(page, `Continue with ${service}`).click();
  await page
    .getByRole('dialog', { name: `Sign in with ${service}` })
    .getByRole('button', { name: account })
    .click();
}

async function askForRecovery(page: Page, email: string) {
  await page.getByTestId('fld-email').fill(email);
  await page.getByTestId('btn-reset-password').click();
}

async function openRecovery(page: Page) {
  await open(page, 'Log in');
  await button(page, 'Continue with email').click();
  await page.getByTestId('fld-username').fill('typed@example.com');
  await page.getByTestId('btn-go-to-forgot-password').click();
  await expect(page.getByTestId('fld-email')).toHaveValue('typed@example.com');
}

test('a registration by e-mail bears a wrong code, a lost connection and a taken address', async ({
  page,
  sandbox,
}) => {
  const email = page.getByTestId('onboarding_register_fld_username');
  const submit = page.getByTestId('onboarding_btn_submit');
  await open(page, 'Create account');
  await expectAccessible(page);
  await button(page, 'Continue with email').click();
  await email.fill(demoUser.email);
  await page.getByTestId('onboarding_register_fld_password').fill('secret1');

  await button(page, 'Do you have a referral code?').click();
  await page.getByRole('textbox', { name: 'Referral code' }).fill('NOBODY');
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toHaveText('This referral code does not exist.');
  await expect(submit).toBeDisabled();
  await expectAccessible(page);
  await press(page, /^Referral code: /);
  await textBox(page, 'Referral code').fill('SOMEBODY');
  await expect(page.getByRole('alert'), 'it was said of another code').toBeHidden();
  await expect(submit).toBeEnabled();

  sandbox.steer.disturb({ on: 'POST /users/validateReferralCode', drop: true });
  await openLink(page, demoUser.invite_deep_link);
  await expect(page.getByText(`Referral code: ${demoUser.invite_code}`)).toBeVisible();
  await submit.click();
  await expect(page.getByRole('alert')).toContainText('We couldn’t check your referral code.');
  await expect(page.getByTestId('referral-accepted')).toBeHidden();

  sandbox.steer.endDisturbances();
  await submit.click();
  await expect(page.getByRole('alert')).toHaveText('Email address is already in use.');
  await expect(page.getByTestId('referral-accepted')).toBeVisible();

  await email.fill('new@example.com');
  await press(page, /^Referral code: /);
  await textBox(page, 'Referral code').fill('NOBODY');
  await submit.click();
  await expect(page.getByRole('alert'), 'a code counts though it was not saved').toHaveText(
    'This referral code does not exist.',
  );
  await press(page, /^Referral code: /);
  await textBox(page, 'Referral code').fill(demoUser.invite_code);
  await press(page, 'Save');
  await page.getByText('I want to receive newsletters').click();
  // The browser sends it again by itself.
  sandbox.steer.disturb({ on: 'POST /users/signup', times: 1, drop: true, afterwards: true, silently: true });
  await submit.dblclick();
  await expectSignedIn(page);
  expect(sandbox.state.users.at(-1)).toMatchObject({ email: 'new@example.com', preferences: { enable_email: false } });
  expect(sandbox.state.history.at(-1)).toMatchObject({ owner: demoUser.id, type: 'referral' });
});

test('an invitation to a household waits for the account, also when the page is loaded anew', async ({ page }) => {
  const lookups: string[] = [];
  page.on('request', (request) => request.url().includes('/getByInviteCode/') && lookups.push(request.url()));
  await skipFirstRun(page);
  await page.goto('/group?code=NEIGHBOURS');
  await button(page, 'Create account').waitFor();
  await page.reload();
  await press(page, 'Create account', 'Continue with email');
  await page.getByTestId('onboarding_register_fld_username').fill('new@example.com');
  await page.getByTestId('onboarding_register_fld_password').fill('secret1');
  await page.getByTestId('onboarding_btn_submit').click();
  await button(page, 'Accept').waitFor();
  await page.reload();
  await press(page, 'Accept');
  await expect(page.getByText('Your bag is empty')).toBeVisible();
  expect(lookups).toHaveLength(1);
});

test('a friend’s code is checked before a social account is made', async ({ page, sandbox }) => {
  const code = textBox(page, 'Referral code');
  await open(page, 'Create account');
  await press(page, 'Do you have a referral code?');
  await code.fill('BAG1OO1');
  await press(page, 'Continue with Google');
  await expect(page.getByRole('alert')).toHaveText('This referral code does not exist.');
  await expectAccessible(page);

  await press(page, /^Referral code: /);
  await code.fill(demoUser.invite_code);
  sandbox.steer.disturb({ on: 'POST /users/validateReferralCode', drop: true });
  await press(page, 'Continue with Google');
  await expect(page.getByRole('alert')).toContainText('We couldn’t check your referral code.');
  sandbox.steer.endDisturbances();
  await choose(page, 'Google', 'Google Newcomer');
  await expectSignedIn(page);
  expect(sandbox.state.users.at(-1)).toMatchObject({ email: 'google.new@example.com' });
  expect(sandbox.state.history.at(-1)).toMatchObject({ owner: demoUser.id, type: 'referral' });
});

test('who came to log in is asked before a social account is made, and can try again', async ({ page, sandbox }) => {
  const confirm = button(page, 'Yes, create new account');
  await open(page, 'Log in');
  await choose(page, 'Google', 'Cancel');
  await expect(button(page, 'Continue with Google')).not.toHaveAttribute('aria-busy', 'true');

  await choose(page, 'Facebook', 'Facebook Newcomer');
  await expect(page.getByText('with the email facebook.new@example.com')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Cancel').click();
  await expect(confirm).toBeHidden();

  await choose(page, 'Apple', 'Apple Newcomer');
  const error = 'No new accounts today.';
  sandbox.steer.disturb({ on: 'POST /users/signup/social', status: 400, error, times: 1 });
  await confirm.click();
  await expect(page.getByText(error)).toBeVisible();
  await confirm.click();
  await expectSignedIn(page);
  expect(sandbox.state.users.at(-1)).toMatchObject({ email: 'apple.new@example.com', last_name: 'Flitt' });
});

test('who has logged out continues the way they came', async ({ page, sandbox }) => {
  await open(page, 'Log in');
  await choose(page, 'Google', demoUser.fullname);
  await expect(page.getByTestId('Home_tap')).toBeVisible();

  await expect.poll(async () => (await readSnapshot(page)).user?.id).toBe(demoUser.id);
  sandbox.steer.refuseTokens();
  await page.reload();
  await button(page, 'Close').click();
  await button(page, /Continue as Demo Recycler\s*Google/).click();
  await page.getByRole('dialog').getByRole('button', { name: demoUser.fullname }).click();
  await expect(page.getByTestId('Home_tap')).toBeVisible();
});

test('a lost password is replaced by the code from the e-mail', async ({ page, sandbox }) => {
  await openRecovery(page);
  await expectAccessible(page);
  await askForRecovery(page, 'nobody@example.com');
  await button(page, 'Tap here to resend.').click();
  await expect(page.getByText('Code has been resent'), 'nobody learns who has an account').toBeVisible();
  await page.getByRole('alert').getByRole('button', { name: 'Close' }).click();

  await button(page, 'Previous').last().click();
  await askForRecovery(page, 'friend@example.com');
  await expect.poll(() => sandbox.state.messages.length).toBe(1);

  await button(page, 'Previous').last().click();
  sandbox.steer.disturb({ on: 'POST /users/recoverPassword', drop: true });
  await askForRecovery(page, demoUser.email);
  await expect(page.getByText('No email was sent')).toBeVisible();
  sandbox.steer.endDisturbances();
  await button(page, 'Tap here to resend.').click();
  await expect(heading(page, 'Check your inbox')).toBeVisible();
  await expectAccessible(page);

  const { code } = sandbox.state.messages.findLast(({ to }) => to === demoUser.email)!;
  await button(page, 'Enter code manually').click();
  await page.getByLabel('Digit 1 of 6').click();
  await page.keyboard.type(code === '000000' ? '1l11111' : '0o00000');
  await button(page, 'Continue').click();
  await expect(page.getByRole('main').getByRole('alert')).toHaveText(/code/i);
  await expectAccessible(page);
  await page.getByLabel('Digit 1 of 6').fill(code);
  await page.getByLabel('Digit 1 of 6').click();
  await page.keyboard.type(`${code[0]}x${code.slice(1)}`);
  await button(page, 'Continue').click();

  await page.getByLabel('New password', { exact: true }).fill('another1');
  await page.getByLabel('Re-enter your new password').fill('another1');
  await expectAccessible(page);
  await button(page, 'Update password').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Your password has been updated.')).toBeVisible();
  await expect(heading(page, 'Choose your new password.')).toBeHidden();
  await expect(page.getByTestId('Home_tap')).toBeVisible();
  expect(sandbox.state.users[0]!.password).toBe('another1');
});

test('the link on the sandbox’s page leads to a new password, unless it has expired', async ({ page }) => {
  const visit = sandboxPage(page);
  const { app, outside } = visit;
  async function askForLink(count: number) {
    await app.getByTestId('btn-go-to-forgot-password').click();
    await app.getByTestId('fld-email').fill(demoUser.email);
    await app.getByTestId('btn-reset-password').click();
    await expect(outside).toHaveCount(count);
  }
  const followLink = () => outside.first().getByTitle('Open in the app').click();

  await page.setViewportSize(DESKTOP);
  await skipFirstRun(page);
  await page.goto('/');
  await visit.button('Log in').click();
  await visit.button('Continue with email').click();
  await askForLink(1);
  await page.getByRole('button', { name: 'Let it expire' }).click();
  await expect(page.getByRole('button', { name: 'Expired' })).toBeVisible();
  await followLink();
  await expect(app.getByRole('heading', { name: 'Link expired' })).toBeVisible();

  await visit.button('Go back').click();
  await askForLink(2);
  await followLink();
  await expect(app.getByText('Get rewarded for sorting your waste')).not.toBeAttached();
  await expect(app.getByRole('heading', { name: 'Choose your new password.' })).toBeVisible();
});
