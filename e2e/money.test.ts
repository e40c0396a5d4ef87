import type { Locator, Page } from '@playwright/test';
import jwt from 'jsonwebtoken';
import { balanceOf } from '#sandbox/ledger';
import { addToBag } from '#sandbox/recycling';
import { demoUser, euroUser, friendUser, type User } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { lastButton } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { expectStreams } from './support/expectStreams';
import { openByCampaign } from './support/openByCampaign';
import { readSnapshot } from './support/readSnapshot';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

test.use({ locale: 'en-SE', permissions: ['geolocation'], geolocation: { latitude: 59.3343, longitude: 18.0625 } });

const on = 'POST /transactions/simple';
const EURO = 0.088;
const FINLAND = { locale: 'en-FI', geolocation: { latitude: 60.17, longitude: 24.94 } };

const amount = (page: Page) => page.getByRole('textbox', { name: 'Amount' });
const question = (page: Page) => page.getByRole('alertdialog');
const refusal = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });
const receipt = (page: Page) => page.getByTestId('Receipt_view_info');

/** Quicker than any finger: the second tap comes before the screen is drawn again. */
async function tapTwice(control: Locator) {
  await expect(control).toBeEnabled();
  await control.evaluate((element: HTMLElement) => [element.click(), element.click()]);
}

async function chooseRecipient(page: Page, email: string) {
  await lastButton(page, /^Recipient, /).click();
  await page.getByRole('textbox', { name: 'Recipient' }).fill(email);
  await page.keyboard.press('Enter');
  await lastButton(page, /^Friendly Neighbour/).click();
}

async function openTransfer(page: Page, sandbox: RunningSandbox, route: string) {
  await openByCampaign(page, sandbox, route);
  await chooseRecipient(page, friendUser.email);
}

async function openWithdrawal(page: Page, sandbox: RunningSandbox, { id: owner }: User) {
  sandbox.state.bankAccounts[1] ??= { ...sandbox.state.bankAccounts[0]!, id: 77, owner, name: 'Holiday fund' };
  await openByCampaign(page, sandbox, 'RedeemMoneyForm');
  await lastButton(page, /^Bank Account, /).click();
  await page.getByRole('dialog').getByText('Holiday fund').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function openCharity(page: Page) {
  await openLink(page, 'donate-money');
  await lastButton(page, 'Old Woods Trust').click();
}

async function dropOff(page: Page, sandbox: RunningSandbox) {
  addToBag(
    sandbox,
    sandbox.state.users.find(({ id }) => id === demoUser.id)!,
    [{ code: '9520001100215' }],
  );
  await signIn(page);
  await openLink(page, 'recycling-bag');
  await lastButton(page, 'Unlock rewards').click();
  await lastButton(page, 'Continue').click({ timeout: 20_000 });
  await lastButton(page, 'Donate').click({ timeout: 20_000 });
}

/** What the user has paid from now on, and whether the phone's balance is the service's. */
function watchLedger(page: Page, { state }: RunningSandbox, user: User) {
  const paid = () => state.history.filter(({ owner, transaction_id }) => owner === user.id && transaction_id);
  return async function expectPaid(times: number) {
    await expect.poll(() => paid().length).toBe(times);
    const { cash, points } = balanceOf(state, user);
    await expect.poll(async () => (await readSnapshot(page)).balance).toMatchObject({ cash, points });
    return paid();
  };
}

/** The form stays as it was. */
async function refuse(page: Page, sandbox: RunningSandbox, send: () => Promise<void>) {
  sandbox.steer.disturb({ on, times: 1, status: 400, error: 'Not today.' });
  await send();
  await expect(refusal(page, 'Not today.')).toBeVisible();
}

/** The history, where the app looks for the payment then, is out of reach too. */
async function loseAnswer(page: Page, sandbox: RunningSandbox, send: () => Promise<void>) {
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  sandbox.steer.disturb({ on: 'GET /users/history', drop: true, afterwards: true });
  await send();
  await expect(refusal(page, 'may have gone through')).toBeVisible();
  sandbox.steer.endDisturbances();
}

/** The service books the next payment at once; its answer comes when the returned function is called. */
const holdAnswer = (sandbox: RunningSandbox) => sandbox.hold({ on, times: 1, afterwards: true });

/** The session ends while the answer is on its way: nobody is shown a receipt, or a failure. */
async function logOutMeanwhile(page: Page, sandbox: RunningSandbox, send: () => Promise<unknown>) {
  const answer = holdAnswer(sandbox);
  const answered = page.waitForResponse('**/transactions/simple');
  await send();
  sandbox.steer.refuseTokens();
  await openLink(page, 'money-vouchers');
  await expect(page.getByTestId('BTN_LOGIN').last()).toBeAttached();
  answer();
  await answered;
  await expect(receipt(page).or(page.getByText(/be completed|gone through/))).toHaveCount(0);
}

const FORMS = [
  {
    name: 'Coins for a friend',
    user: demoUser,
    open: (page: Page, sandbox: RunningSandbox) => openTransfer(page, sandbox, 'TransfersCoins'),
    typed: '25',
    submit: 'Send',
    asked: 'Are you sure you want to transfer 25 Coins to Friendly Neighbour?',
    told: 'Friendly Neighbour25 Coins',
    entry: { type: 'transfers', points: -25, cash: 0 },
  },
  {
    name: 'euros for a friend',
    user: euroUser,
    open: (page: Page, sandbox: RunningSandbox) => openTransfer(page, sandbox, 'TransfersCash'),
    typed: '2,5',
    submit: 'Send',
    asked: 'Are you sure you want to transfer €2.5 to Friendly Neighbour?',
    told: 'Friendly Neighbour€2.50',
    entry: { type: 'transfers', points: 0, cash: -2.5 / EURO },
  },
  {
    name: 'a withdrawal of euros',
    user: euroUser,
    open: (page: Page, sandbox: RunningSandbox) => openWithdrawal(page, sandbox, euroUser),
    typed: '4.39',
    submit: 'Transfer €3.95',
    asked: 'Are you sure you want to transfer €3.95 to Holiday fund?',
    told: 'Holiday fund€3.95',
    entry: { type: 'redeems', cash: -4.39 / EURO, fee: 5 },
  },
  {
    name: 'a donation of euros',
    user: euroUser,
    open: openCharity,
    typed: '1.13',
    submit: 'Donate',
    asked: 'Are you sure you want to donate €1.13 to "Old Woods Trust"?',
    told: 'Old Woods Trust€1.13',
    entry: { type: 'donations', cash: -1.13 / EURO },
  },
];

for (const { name, user, open, typed, submit, asked, told, entry } of FORMS)
  test.describe(name, () => {
    if (user === euroUser) test.use(FINLAND);

    test('nothing moves twice, and no outcome is told wrongly', async ({ page, sandbox }) => {
      test.slow();
      const expectPaid = watchLedger(page, sandbox, user);
      const ask = async () => {
        await tapTwice(lastButton(page, submit));
        await expect(question(page)).toContainText(asked);
      };
      const send = async () => {
        await ask();
        await question(page).getByRole('button').last().click();
      };
      await signIn(page, user);
      await open(page, sandbox);

      await test.step('too much is refused, also behind a point', async () => {
        const anySubmit = lastButton(page, /^(Send|Donate|Transfer €.*)$/);
        await amount(page).fill('9999');
        await expect(anySubmit).toBeDisabled();
        await amount(page).fill('9999.');
        await anySubmit.click();
        await expect(refusal(page, 'exceeds the available balance')).toBeVisible();
      });

      await test.step('a cancelled question and a refusal cost nothing', async () => {
        await amount(page).fill(typed);
        await expectAccessible(page);
        await ask();
        await lastButton(page, 'Cancel').click();
        await refuse(page, sandbox, send);
        await expectPaid(0);
      });

      await test.step('a lost answer is told as unknown, and the balance shows the truth', async () => {
        await loseAnswer(page, sandbox, send);
        await expectPaid(1);
      });

      await test.step('sent again from a new form it is the same payment; a late answer keeps the form locked', async () => {
        // Once the app finds the payment, the question whether to pay again closes.
        sandbox.steer.disturb({ on: 'GET /users/history', status: 400 });
        await open(page, sandbox);
        await amount(page).fill(typed);
        const answer = holdAnswer(sandbox);
        const sent = page.waitForRequest('**/transactions/simple');
        await send();
        const { value } = jwt.decode((await sent).postDataJSON().transaction_token, { json: true })!;
        expect(value.country_code).toBe(user === euroUser ? 'FI' : 'SE');
        await expect(lastButton(page, submit)).toBeDisabled();
        await expect(amount(page)).not.toBeEditable();
        answer();
        await expect(receipt(page)).toContainText(told);
        sandbox.steer.endDisturbances();
        await expect(page.getByText('check your internet connection')).toBeHidden();
        await expectAccessible(page);
        await expectPaid(1);
        await page.getByTestId('receipt_close_btn').click();
      });

      await test.step('an expired token is renewed, and the browser’s own repeat of a request is booked once', async () => {
        await open(page, sandbox);
        await amount(page).fill(typed);
        sandbox.steer.expireTokens();
        sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true, silently: true });
        await send();
        await expect(receipt(page)).toContainText(told);
        expect(await expectPaid(2)).toMatchObject([entry, entry]);
        await page.getByTestId('receipt_close_btn').click();
      });

      await test.step('a logout in the middle', async () => {
        await open(page, sandbox);
        await amount(page).fill(typed);
        await logOutMeanwhile(page, sandbox, () => send().then(() => expectPaid(3)));
      });

      const received = sandbox.state.history.filter(
        ({ owner, type }) => owner === friendUser.id && type === 'transfers',
      );
      const gain = { cash: 0 - entry.cash, points: 0 - (entry.points ?? 0), from: user.fullname };
      expect(received).toMatchObject(entry.type === 'transfers' ? [gain, gain, gain] : []);
    });
  });

test('who closes the app while a payment is on its way hears of it at the next start', async ({ page, sandbox }) => {
  await signIn(page);
  await openTransfer(page, sandbox, 'TransfersCoins');
  await amount(page).fill('25');
  holdAnswer(sandbox);
  await lastButton(page, 'Send').click();
  await question(page).getByRole('button', { name: 'Yes' }).click();
  await expect.poll(() => sandbox.state.history.at(-1)).toMatchObject({ type: 'transfers', points: 25 });

  await page.reload();
  await expect(refusal(page, 'Your last request was not confirmed.')).toBeVisible();
});

test('a second tab leaves the payment that is on its way to the first', async ({ page, sandbox, context }) => {
  await signIn(page);
  await openTransfer(page, sandbox, 'TransfersCoins');
  await amount(page).fill('25');
  const answer = holdAnswer(sandbox);
  await lastButton(page, 'Send').click();
  await question(page).getByRole('button', { name: 'Yes' }).click();
  await expect.poll(() => sandbox.state.history.at(-1)).toMatchObject({ type: 'transfers', points: 25 });

  const second = await context.newPage();
  await second.goto('/app/');
  // Later than it would tell of the payment.
  await expectStreams(sandbox, 2);
  expect(await refusal(second, 'Your last request was not confirmed.').isVisible()).toBe(false);
  answer();
  await expect(receipt(page)).toContainText('Friendly Neighbour25 Coins');
});

test('a withdrawal of euros pays the fee below the threshold only', async ({ page, sandbox }) => {
  await signIn(page, euroUser);
  await openWithdrawal(page, sandbox, euroUser);
  await expect(page.getByText('Available balance: €26.4 (your balance)')).toBeVisible();
  await amount(page).fill('0.4');
  await expect(page.getByText('Minimal amount is 1.76.')).toBeVisible();
  await amount(page).fill('4.39');
  await expect(page.getByText('€-0.44')).toBeVisible();
  await amount(page).fill('4.4');
  await lastButton(page, 'Transfer €4.4').click();
  await lastButton(page, 'Yes').click();
  await expect(receipt(page)).toContainText('Total €4.40');
  expect(await watchLedger(page, sandbox, euroUser)(1)).toMatchObject([{ fee: 0, paid_out: 50 }]);
  await page.goBack();
  await expect(receipt(page)).toBeHidden();
  await expect(amount(page), 'nobody finds the paid form filled in').toHaveCount(0);

  const told = await page.evaluate(() => JSON.stringify(standIns!.productAnalytics!.recorded));
  expect(told).toContain('Redeem Money: Click Redeem');
  expect(told).not.toContain(sandbox.state.bankAccounts[0]!.account);
});

test.describe('in pounds, at a rate that gives no whole pence', () => {
  test.use({ locale: 'en-GB', geolocation: { latitude: 51.51, longitude: -0.12 } });

  test('form, receipt and ledger agree on both sides of the threshold', async ({ page, sandbox }) => {
    sandbox.state.users.find(({ id }) => id === euroUser.id)!.currency = 'GBP';
    // The threshold is £3.754, the fee £0.3754.
    sandbox.state.exchangeRates.find(({ currency }) => currency === 'GBP')!.rate = 0.07508;
    await signIn(page, euroUser);
    for (const [typed, paidOut, fee] of [
      ['3.75', '£3.37', 5],
      ['3.76', '£3.76', 0],
    ] as const) {
      await openWithdrawal(page, sandbox, euroUser);
      await amount(page).fill(typed);
      await expect(page.getByText('Transfer over £3.76 to avoid the service fee.')).toBeVisible();
      await lastButton(page, `Transfer ${paidOut}`).click();
      await lastButton(page, 'Yes').click();
      await expect(receipt(page)).toContainText(`Total ${paidOut}`);
      expect(sandbox.state.history.at(-1)).toMatchObject({ fee });
      await page.getByTestId('receipt_close_btn').click();
    }
    // The smallest transfer is worth £1.5016.
    await openTransfer(page, sandbox, 'TransfersCash');
    await amount(page).fill('1.5');
    await expect(page.getByText('Minimal amount is 1.51.')).toBeVisible();
    await expect(page.getByText('Min. amount: £1.51')).toBeVisible();
    await amount(page).fill('1.51');
    await expect(lastButton(page, 'Send')).toBeEnabled();
  });
});

test('a recipient of before is looked up again', async ({ page, sandbox }) => {
  await signIn(page);
  await openTransfer(page, sandbox, 'TransfersCoins');
  sandbox.state.users.find(({ id }) => id === friendUser.id)!.email = 'moved@example.com';
  await lastButton(page, /^Recipient, /).click();
  const field = page.getByRole('textbox', { name: 'Recipient' });
  await field.fill(demoUser.email.toUpperCase());
  await page.keyboard.press('Enter');
  await expect(page.getByText("You can't send Coins or cash to yourself.")).toBeVisible();
  await lastButton(page, /^Friendly Neighbour/).click();
  await expect(refusal(page, `could not find a user with the email address: ${friendUser.email}.`)).toBeVisible();
  await expectAccessible(page);

  await field.fill(euroUser.email);
  await page.keyboard.press('Enter');
  await expect(lastButton(page, /^Euro Saver/)).toBeVisible();
  await field.fill('moved@example.com');
  await expect(lastButton(page, /^Euro Saver/), 'another address is in the field').toBeHidden();
});

test.describe('the charity button', () => {
  test.slow();
  const donateNow = (page: Page) => () => tapTwice(lastButton(page, 'Donate now'));

  test('works again after a refusal, and thanks with fresh figures', async ({ page, sandbox }) => {
    const expectPaid = watchLedger(page, sandbox, demoUser);
    await dropOff(page, sandbox);
    await expectAccessible(page);
    await refuse(page, sandbox, donateNow(page));
    const answer = holdAnswer(sandbox);
    await donateNow(page)();
    await expectPaid(1);
    await expect(lastButton(page, 'Donate now')).toBeDisabled();
    answer();

    await expect(page.getByText('413 people have made a donation')).toBeVisible();
    await page.getByText('5 Coins has been donated. Thank you!').click();
    await expect(page.getByText('You’ve donated 5 Coins')).toBeVisible();
    await expectAccessible(page);
    expect(await expectPaid(1)).toMatchObject([{ type: 'donation_campaign', points: -5, to: 'Clean Coast' }]);
  });

  test('gives once when the answer is lost', async ({ page, sandbox }) => {
    await dropOff(page, sandbox);
    await loseAnswer(page, sandbox, donateNow(page));
    await donateNow(page)();
    await expect(page.getByText('5 Coins has been donated. Thank you!')).toBeVisible();
    await watchLedger(page, sandbox, demoUser)(1);
  });

  test('says nothing after a logout', async ({ page, sandbox }) => {
    await dropOff(page, sandbox);
    await logOutMeanwhile(page, sandbox, () => donateNow(page)().then(() => watchLedger(page, sandbox, demoUser)(1)));
  });
});
