import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from '@playwright/test';
import { balanceOf } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { button, textBox } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { openByCampaign } from './support/openByCampaign';
import { readSnapshot } from './support/readSnapshot';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

// Each of these walks from the sign-in to a receipt, and one waits for the list's next poll.
test.slow();

const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).last();
const withdrawTo = (page: Page, account: string) => button(page, `Withdraw to this account: ${account}`);
const bankPage = (page: Page) => page.frameLocator('iframe');
const offered = (page: Page, name: RegExp) => bankPage(page).frameLocator('iframe').getByRole('button', { name });

async function openAccounts(page: Page) {
  await page.getByTestId('Rewards_tap').click();
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await withdrawTo(page, 'Salary account').waitFor();
}

async function add(page: Page, way: string) {
  await button(page, 'Add new bank account').click();
  await button(page, way).click();
}

/** The bank's page lies elsewhere than the address that the service gives. */
async function redirectBankPage(page: Page) {
  let location = '';
  const gate = createServer((_request, response) => response.writeHead(302, { location }).end())
    .listen(0)
    .unref();
  await page.route('**/trustly/selectAccount', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    location = json.result.url;
    json.result.url = `http://localhost:${(gate.address() as AddressInfo).port}/`;
    await route.fulfill({ response, json });
  });
}

async function expectWithdrawal(page: Page, { state }: RunningSandbox, account: string, type: string) {
  const before = balanceOf(state, demoUser).cash;
  await withdrawTo(page, account).click();
  await textBox(page, 'Amount').fill('60');
  await page.getByRole('button', { name: /^Transfer 60/ }).click();
  await expect(page.getByRole('alertdialog')).toContainText(account);
  await button(page, 'Yes').click();
  await expect(page.getByRole('heading', { name: 'Receipt', exact: true })).toBeVisible();
  expect(state.history.at(-1)).toMatchObject({ type, to: account, cash: -60 });
  expect(balanceOf(state, demoUser).cash).toBeCloseTo(before - 60);
}

test('who has no account yet is led to add one, and told that a country has no banks', async ({ page, sandbox }) => {
  sandbox.state.bankAccounts = [];
  await signIn(page);
  await openByCampaign(page, sandbox, 'RedeemMoneyForm');
  await expectAccessible(page);
  await button(page, 'Add bank account').click();
  await button(page, 'Manually enter your bank details').click();
  await button(page, /^Country/).click();
  await page.getByRole('radio', { name: /Germany/ }).click();
  await button(page, /^Bank/).click();
  await expect(page.getByRole('heading', { name: 'No bank found.' })).toBeVisible();
  await expectAccessible(page);
});

test('an account is typed in, another is disconnected, and money goes to the new one', async ({ page, sandbox }) => {
  await signIn(page);
  await openAccounts(page);
  await expect(shown(page, '***** 5678')).toBeVisible();
  await expectAccessible(page);
  await add(page, 'Manually enter your bank details');
  await textBox(page, 'Account name').fill('Holiday');
  await page.getByRole('button', { name: /^Country/ }).click();
  await page.getByRole('radio', { name: /Sweden/ }).click();
  await button(page, 'Bank').click();
  await textBox(page, 'Bank').fill('HAMN');
  await expect(button(page, 'Ekbanken')).toBeHidden();
  await expectAccessible(page);
  await button(page, 'Hamnbanken').dblclick();
  await textBox(page, 'Clearing number').fill('5999');
  await textBox(page, 'Account number').fill('412345678');
  await expect(shown(page, 'Clearing number is invalid')).toBeVisible();
  await expect(button(page, 'Add bank account')).toBeDisabled();
  await expectAccessible(page);

  await textBox(page, 'Clearing number').fill('6123');
  await button(page, 'Add bank account').click();
  await expect(shown(page, 'Bank account already exists')).toBeVisible();

  const sent: unknown[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().endsWith('/bank/accounts')) sent.push(request.postDataJSON());
  });
  const release = sandbox.hold({ on: 'POST /bank/accounts', times: 1 });
  await textBox(page, 'Account number').fill('12345');
  await button(page, 'Add bank account').dblclick();
  release();
  await withdrawTo(page, 'Holiday').waitFor();
  expect(sent).toEqual([
    {
      country_code: 'SE',
      type: 'ermolo',
      name: 'Holiday',
      bank: 3,
      accountNumber: '000012345',
      accountClearing: '6123',
      personal_information: {},
    },
  ]);

  const names = () => sandbox.state.bankAccounts.filter(({ owner }) => owner === demoUser.id).map(({ name }) => name);
  await button(page, 'Disconnect bank account: Holiday').click();
  await expectAccessible(page);
  await button(page, 'Cancel').click();
  for (const isRefused of [true, false]) {
    if (isRefused)
      sandbox.steer.disturb({ on: 'DELETE /bank/accounts/:id', times: 1, status: 400, error: 'Not today.' });
    await button(page, 'Disconnect bank account: Salary account').click();
    await button(page, 'Yes, disconnect').click();
    if (isRefused) await expect(shown(page, 'Not today.')).toBeVisible();
  }
  await expect(withdrawTo(page, 'Salary account')).toBeHidden();
  expect(names()).toEqual(['Holiday']);

  await expectWithdrawal(page, sandbox, 'Holiday', 'redeems');
});

test('an account chosen on the bank’s page is awaited, also across a restart', async ({ page, sandbox }) => {
  await signIn(page);
  await openAccounts(page);
  sandbox.steer.disturb({ on: 'POST /trustly/selectAccount', times: 1, status: 400, error: 'The bank is closed.' });
  await add(page, 'Trustly');
  await expect(shown(page, 'The bank is closed.')).toBeVisible();
  await button(page, 'Go back').click();

  await add(page, 'Trustly');
  await offered(page, /Everyday account/).waitFor();
  await expectAccessible(page);
  // Of the right origin, but not from the page.
  await page.evaluate(() => postMessage({ eventType: 'checkout-event', type: 'onTrustlyCheckoutSuccess' }, '*'));
  await bankPage(page).getByRole('button', { name: 'Cancel' }).click();
  await expect(shown(page, 'Bank account not added')).toBeVisible();
  await button(page, 'Close').click();

  await redirectBankPage(page);
  await add(page, 'Trustly');
  await page.route('**/bank/accounts', (route) => {
    for (const { chosen } of sandbox.state.accountOrders) if (chosen) chosen.dueAt = Infinity;
    return route.continue();
  });
  await offered(page, /Everyday account/).click();
  await expect(shown(page, 'Fetching bank account')).toBeVisible();
  await expect.poll(async () => (await readSnapshot(page)).balance.trustlyWait).toBeTruthy();

  await page.reload();
  await openAccounts(page);
  await expect(shown(page, 'We are fetching the account from Trustly.')).toBeVisible();
  await page.unroute('**/bank/accounts');
  for (const { chosen } of sandbox.state.accountOrders) if (chosen) chosen.dueAt = 0;
  await expect(shown(page, '**** 4821')).toBeVisible({ timeout: 15_000 });
  await expect(shown(page, 'We are fetching the account from Trustly.')).toBeHidden();

  await expectWithdrawal(page, sandbox, 'Everyday account', 'redeems_trustly');
});

test('the list tells the truth after answers that were lost', async ({ page, sandbox }) => {
  await signIn(page);
  await openAccounts(page);
  for (const on of ['POST /bank/accounts', 'DELETE /bank/accounts/:id']) {
    sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  }
  await add(page, 'PayPal');
  await button(page, 'Link with email').click();
  await textBox(page, 'Email').fill('demo@example.com');
  const listed = page.waitForResponse(
    (response) => response.url().endsWith('/bank/accounts') && response.request().method() === 'GET',
  );
  await button(page, 'Link PayPal Account').click();
  await listed;
  await button(page, 'Previous').click();
  await expect(withdrawTo(page, 'demo@example.com')).toBeVisible();

  await button(page, 'Disconnect bank account: Salary account').click();
  await button(page, 'Yes, disconnect').click();
  await expect(page.getByText('Salary account')).toHaveCount(0);
});

test('a PayPal address is linked and paid out to', async ({ page, sandbox }) => {
  await signIn(page);
  await openAccounts(page);
  await add(page, 'PayPal');
  await button(page, 'Link with email').click();
  await textBox(page, 'Email').fill('forgotten');
  await button(page, 'Go back').click();
  await expectAccessible(page);
  await button(page, 'Link with email').click();
  await expect(textBox(page, 'Email')).toHaveValue('');
  await expect(button(page, 'Link PayPal Account')).toBeDisabled();

  await textBox(page, 'Email').fill('demo');
  await button(page, 'Link PayPal Account').click();
  await expect(shown(page, 'There is no such PayPal account.')).toBeVisible();
  await expect(textBox(page, 'Email')).toHaveValue('demo');
  await textBox(page, 'Email').fill('demo@example.com '); // as keyboards complete it
  await button(page, 'Link PayPal Account').click();

  await expectWithdrawal(page, sandbox, 'demo@example.com', 'redeems_paypal');
  const told = await page.evaluate(() => JSON.stringify(standIns!.productAnalytics!.recorded));
  expect(told).not.toContain('demo@example.com');
});
