import type { Page } from '@playwright/test';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { nexmoConcurrentRequestNotice } from '#/core/user/userSlice';
import type { RunningSandbox } from '#sandbox/server';
import { button, press } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { imitateSafari } from './support/imitateSafari';
import { openByCampaign } from './support/openByCampaign';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

const box = (page: Page, position: number) => page.getByRole('textbox', { name: `Digit ${position} of 4` });
const lastMessage = ({ state }: RunningSandbox) => state.messages.at(-1)!;

async function openTransfer(page: Page, sandbox: RunningSandbox) {
  await signIn(page, friendUser);
  await openByCampaign(page, sandbox, 'TransfersCoins');
}

/** The last digit is wrong. */
const mistyped = (code: string) => code.replace(/\d$/, (digit) => String((Number(digit) + 1) % 10));

test('a phone number is verified past a taken number, a wrong code and an expired one', async ({ page, sandbox }) => {
  test.slow();
  await page.clock.install();
  await imitateSafari(page);
  await openTransfer(page, sandbox);
  await press(page, 'Verify phone number');
  const number = page.getByRole('textbox', { name: 'Phone number' });
  await expect(button(page, 'Send Verification Code')).toBeDisabled();
  sandbox.state.users.find(({ id }) => id === demoUser.id)!.phone = '+447712345678';
  await number.fill('+447712345678');
  await press(page, 'Send Verification Code');
  await expect(page.getByRole('alert')).toHaveText('The phone is already in use');
  await expectAccessible(page);
  await number.fill('7712345679');
  await button(page, 'Send Verification Code').dblclick();

  await expect(box(page, 1)).toBeFocused();
  expect(sandbox.state.messages).toMatchObject([{ to: '+447712345679' }]);
  const { code } = lastMessage(sandbox);
  await press(page, 'Previous', 'Verify phone number');
  sandbox.steer.disturb({ on: 'GET /users/phone/verify', times: 1, status: 400, error: nexmoConcurrentRequestNotice });
  await press(page, 'Send Verification Code');
  await expect(box(page, 1), 'the first code is good still').toBeFocused();
  await press(page, 'Previous', 'Verify phone number');
  sandbox.steer.disturb({ on: 'GET /users/phone/verify', times: 1, status: 429, error: 'Too many codes.' });
  await press(page, 'Send Verification Code');
  const refusal = page.getByRole('alert');
  await expect(refusal).toContainText('Too many codes.');
  await button(refusal, 'Close').click();
  await box(page, 1).click();

  const error = 'Too many tries. Wait an hour.';
  sandbox.steer.disturb({ on: 'POST /users/phone/verify', times: 1, status: 400, error, errorCode: 'too_many' });
  await page.keyboard.type(code);
  await press(page, 'Submit');
  await expect(page.getByRole('alert')).toHaveText(error);
  await box(page, 4).press('End');
  for (let times = 0; times < 4; times++) await page.keyboard.press('Backspace');
  await page.keyboard.type(mistyped(code));
  await expectAccessible(page);
  await press(page, 'Submit');
  await expect(page.getByText(`You entered ${mistyped(code)}`)).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Re-enter code');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await box(page, 1).click();
  await page.keyboard.type(code);
  await expect(box(page, 4), 'the new digits replace the old ones').toHaveValue(code[3]!);
  sandbox.steer.expireCodes();
  await page.keyboard.press('Enter');
  await press(page, 'Try again');
  await expect(async () => {
    await page.clock.runFor(1000);
    expect(await page.getByRole('timer').count()).toBe(0);
  }).toPass({ intervals: [10] });
  await press(page, 'Request a new code');
  await press(page, 'Yes! I got the code');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await expect.poll(() => sandbox.state.messages).toHaveLength(2);
  await box(page, 1).fill(lastMessage(sandbox).code);
  await expect(box(page, 2)).toBeFocused();
  await press(page, 'Submit');
  await expect(page.getByText('Phone number verified')).toBeVisible();
  await expect(button(page, 'Verify email')).toBeVisible();
  await expect(button(page, 'Verify phone number')).toBeHidden();
});

test('nothing around a field can be scrolled to it while its screen slides in', async ({ page, sandbox }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await openTransfer(page, sandbox);
  await press(page, 'Verify phone number');
  const scrolled = await page.getByRole('textbox', { name: 'Phone number' }).evaluate((field) => {
    const around: Element[] = [];
    for (let element = field.parentElement; element; element = element.parentElement) around.push(element);
    for (const element of around) element.scrollLeft = 100;
    return around.filter(({ scrollLeft }) => scrollLeft).length;
  });
  expect(scrolled).toBe(0);
});

test('the code of another number, and a new one of the same, are typed into empty boxes', async ({ page, sandbox }) => {
  await page.clock.install();
  await openTransfer(page, sandbox);
  await press(page, 'Verify phone number');
  const number = page.getByRole('textbox', { name: 'Phone number' });
  await number.fill('7712345678');
  await press(page, 'Send Verification Code');
  await box(page, 1).fill('1234');
  await press(page, 'It’s not working', 'No, it’s not right', 'Back to Settings', 'Phone Not verified');

  await page.clock.fastForward('02:01');
  await number.fill('44 7712 345679');
  await press(page, 'Verify phone number');
  await expect(page.getByText('+447712345679')).toBeVisible();
  await expect(box(page, 1)).toHaveValue('');

  await box(page, 1).fill('1234');
  await press(page, 'It’s not working', 'No, it’s not right', 'Back to Settings', 'Phone Not verified');
  await page.clock.fastForward('02:01');
  await press(page, 'Send new code');
  await expect(box(page, 1)).toHaveValue('');
  await press(page, 'It’s not working', 'Yes, looks good');
  await expect(page.getByRole('timer')).toHaveText(/00:5\d/);

  await press(page, 'Close', 'It’s not working', 'No, it’s not right', 'Back to Settings', 'Phone Not verified');
  const busy = { on: 'GET /users/phone/verify', times: 1, status: 429, error: 'Busy. Try again.' };
  await page.clock.fastForward('02:01');
  sandbox.steer.disturb(busy);
  await press(page, 'Send new code');
  await expect(page.getByText('Busy. Try again.')).toBeVisible();
  await press(page, 'Send new code');
  await expect(box(page, 1), 'the last code is good still').toBeVisible();

  await press(page, 'It’s not working', 'No, it’s not right', 'Back to Settings', 'Phone Not verified');
  await page.clock.fastForward('05:01');
  sandbox.steer.disturb(busy);
  await press(page, 'Send new code');
  await expect(page.getByText('Busy. Try again.')).toBeVisible();
  await press(page, 'Send new code');
  await expect(page.getByText('Please wait 2 minutes'), 'no code is on its way').toBeVisible();

  await page.clock.fastForward('02:01');
  sandbox.steer.disturb({ on: 'GET /users/phone/verify', drop: true, afterwards: true });
  await press(page, 'Send new code', 'Close', 'Send new code');
  await expect(box(page, 1), 'the code has come all the same').toBeVisible();
});

test('an e-mail address is verified by its code, past a wrong one and a resend', async ({ page, sandbox }) => {
  await openTransfer(page, sandbox);
  sandbox.steer.disturb({ on: 'GET /users/email/verify', times: 1, status: 400, error: 'Too many e-mails today.' });
  await press(page, 'Verify email');
  await expect(page.getByText('Too many e-mails today.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'No email was sent' })).toBeVisible();
  await press(page, 'tap here to resend email.');
  await expect.poll(() => sandbox.state.messages).toMatchObject([{ to: friendUser.email }]);
  await expectAccessible(page);
  await press(page, 'Enter code manually');

  await expect(box(page, 1)).toBeFocused();
  await page.keyboard.type('12');
  await page.keyboard.press('Backspace');
  await expect(box(page, 2)).toBeFocused();
  await expect(box(page, 2)).toHaveValue('2');
  await box(page, 2).focus();
  await page.keyboard.insertText('3'); // as an Android keyboard does, without a key
  await expect(box(page, 2)).toHaveValue('3');
  await box(page, 1).fill('1-23');
  await expect(button(page, 'Continue')).toBeDisabled();
  await box(page, 1).fill(mistyped(lastMessage(sandbox).code));
  await press(page, 'Continue');
  await expect(page.getByRole('main').getByRole('alert')).toHaveText('The code is wrong.');
  await expectAccessible(page);

  await press(page, 'Tap here to resend email.');
  await expect(page.getByText('Code has been sent again.').last()).toBeVisible();
  const { code } = lastMessage(sandbox);
  await box(page, 1).fill(mistyped(code));
  await box(page, 4).click();
  await page.keyboard.press('Home'); // as a second click does
  await page.keyboard.press('Backspace');
  await expect(box(page, 3)).toBeFocused();
  await page.keyboard.type(code[3]!);
  await press(page, 'Continue');
  await expect(page.getByText('Email address verified')).toBeVisible();
  await expect(button(page, 'Verify phone number')).toBeVisible();
  await expect(button(page, 'Verify email')).toBeHidden();
  await expect(page.getByText('Email address verified')).toBeHidden();
});

test('the link in the e-mail, which is sent once an hour, leads back to where it was asked for', async ({
  page,
  sandbox,
}) => {
  await openTransfer(page, sandbox);
  const sent = page.waitForResponse('**/users/email/verify?mode=TRANSFER_POINTS');
  await press(page, 'Verify email');
  await sent;
  await press(page, 'Previous', 'Verify email');
  await expect(button(page, 'Open mail client')).toBeVisible();
  expect(sandbox.state.messages).toHaveLength(1);
  await page.clock.setSystemTime(Date.now() + 61 * 60_000);
  await press(page, 'Previous', 'Verify email');
  await expect.poll(() => sandbox.state.messages).toHaveLength(2);

  await openLink(page, lastMessage(sandbox).link!);
  await expect(page.getByText('Email address verified')).toBeVisible();
  await expect(button(page, 'Verify phone number')).toBeVisible();
  expect(sandbox.state.messages, 'only the newest code has been used').toHaveLength(1);
});
