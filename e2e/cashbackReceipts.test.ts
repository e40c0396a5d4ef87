import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import type { Page } from '@playwright/test';
import { balanceOf } from '#sandbox/ledger';
import { handIn } from '#sandbox/receipts';
import { refusedCoupon, refusedPhoto } from '#sandbox/seed/receipts';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { openByCampaign } from './support/openByCampaign';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

const BREAD = 'Money back on rye crispbread';
const rows = (page: Page) => page.getByRole('button', { name: BREAD });

const handInBread = (sandbox: RunningSandbox, pieces: number) =>
  handIn(sandbox, demoUser, '/pictures/receipt.png', Array<string>(pieces).fill('cashback-crispbread'));

async function openCashback(page: Page) {
  await signIn(page);
  await page.getByTestId('Rewards_tap').click();
  await page.getByRole('tab', { name: 'Cashback' }).click();
}

async function openReceipt(page: Page) {
  await openCashback(page);
  await button(page, 'Cashback history').click();
  await rows(page).first().click();
  await expect(page.getByRole('heading', { name: 'Summary' })).toBeVisible();
}

const PLACE = '59.33 N, 18.06 E';
/** Of more bytes than a receipt may have, with a place behind the picture, where nothing is drawn. */
const LARGE_PHOTO = {
  name: 'receipt.png',
  mimeType: 'image/png',
  buffer: Buffer.concat([readFileSync('sandbox/pictures/receipt.png'), Buffer.alloc(11 * 1024 * 1024, PLACE)]),
};

async function pick(page: Page, source: 'library' | 'files', file: string | typeof LARGE_PHOTO) {
  await button(page, 'Add a receipt').click();
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    button(page, `Choose from ${source}`).click(),
  ]);
  await chooser.setFiles(typeof file === 'string' ? `sandbox/pictures/${file}` : file);
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

function expectInk(page: Page) {
  const hasInk = (canvas: HTMLCanvasElement) =>
    canvas
      .getContext('2d')!
      .getImageData(0, 0, canvas.width, canvas.height)
      .data.some((value, place) => place % 4 === 1 && value > 0 && value < 100);
  const firstPage = page.getByRole('img', { name: 'Receipt' }).locator('canvas').first();
  return expect.poll(() => firstPage.evaluate(hasInk), { timeout: 20_000 }).toBe(true);
}

test('a refused photo tells its reason, and a PDF takes its place at the third attempt', async ({ page, sandbox }) => {
  test.slow();
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  const readers = () => asked.filter((address) => address.includes('.mjs'));
  const receipt = handInBread(sandbox, 1);
  sandbox.steer.reviewReceipt({ id: receipt.id, photoFault: 'receipt_date_not_visible' });

  await openReceipt(page);
  await expect(page.getByText('Purchase date not visible')).toBeVisible();
  await expect(button(page, 'Submit receipt')).toBeHidden();
  await expectAccessible(page);
  expect(readers()).toEqual([]);

  await pick(page, 'files', 'receipt.pdf');
  await expect(page.getByText('Purchase date not visible')).toBeHidden();
  await expectInk(page);
  expect(new Set(readers().map((address) => new URL(address).origin))).toEqual(new Set([new URL(page.url()).origin]));

  sandbox.steer.setReceiptReader({ mode: 'Can’t read' });
  const release = sandbox.hold({ on: 'PATCH /vouchers/receipts/redeem/:id/upload', times: 1 });
  await button(page, 'Submit receipt').click();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Summary' })).toBeHidden();
  release();
  await expect(page.getByRole('alert')).toContainText('The receipt could not be read');
  await rows(page).click();
  await pick(page, 'files', 'receipt.pdf');
  await button(page, 'Submit receipt').click();
  const refusal = page.getByRole('dialog', { name: 'We can’t read your receipt' });
  await refusal.getByRole('button', { name: 'Close' }).last().click();
  await expect(refusal).toBeHidden();

  sandbox.steer.setReceiptReader({ mode: 'Reads' });
  await button(page, 'Submit receipt').dblclick();
  await rows(page).filter({ hasText: 'Under review' }).waitFor();
  await expect(page.getByRole('heading', { name: 'Summary' })).toBeHidden();
  expect(receipt.photos).toHaveLength(2);
  await rows(page).click();
  await expectInk(page);
  await expect(button(page, 'Remove receipt')).toBeHidden();
});

test('a new photo and the removal of one of three equal coupons go out in that order', async ({ page, sandbox }) => {
  test.slow();
  const receipt = handInBread(sandbox, 3);
  const [first, second, third] = receipt.claims;
  receipt.photos[0]!.review = refusedPhoto('receipt_not_valid');
  second!.review = refusedCoupon;
  const changes: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'PATCH' && request.url().includes(receipt.id))
      changes.push(request.url().split('/').at(-1)!);
  });

  await openReceipt(page);
  await button(page, 'Remove').first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click();
  await pick(page, 'library', LARGE_PHOTO);
  await expect(button(page, 'Submit receipt')).toBeDisabled();
  await button(page, `Remove ${BREAD}`).last().click();
  await button(page, 'Submit receipt').click();

  await expect(page.getByRole('heading', { name: 'Summary' })).toBeHidden();
  await expect(rows(page)).toHaveCount(2);
  expect(receipt.claims).toEqual([first, third]);
  expect(changes).toEqual(['upload', 'deleteVouchers']);
  const sent = sandbox.state.pictures.get(basename(receipt.photos.at(-1)!.source))!;
  expect(sent.bytes.includes(PLACE)).toBe(false);
});

test('the only coupon is taken off after its refusal, and its Coins come back', async ({ page, sandbox }) => {
  const receipt = handInBread(sandbox, 1);
  receipt.claims[0]!.review = refusedCoupon;
  const paid = balanceOf(sandbox.state, demoUser).points;
  await openReceipt(page);
  await button(page, `Remove ${BREAD}`).click();
  await expect(page.getByText('Your cart is empty')).toBeHidden();
  await button(page, 'Submit receipt').click();
  await expect(rows(page)).toHaveCount(0);
  expect(balanceOf(sandbox.state, demoUser).points).toBeGreaterThan(paid);
});

test('a receipt is handed in on one page, and deleted after its refusal', async ({ page, sandbox }) => {
  test.slow();
  const own = () => sandbox.state.receipts.filter(({ owner }) => owner === demoUser.id);
  await openCashback(page);
  for (const count of [1, 2]) {
    await button(page, /^Add to list/)
      .first()
      .click();
    await expect(page.getByText(`${count} Cashback`)).toBeVisible();
  }
  await openByCampaign(page, sandbox, 'ReceiptFormCreate');
  await expect(button(page, 'Submit receipt')).toBeDisabled();
  await expectAccessible(page);
  await pick(page, 'library', 'receipt.png');

  sandbox.state.coupons.find(({ id }) => id === 'cashback-juice')!.stock = 0;
  await button(page, 'Submit receipt').click();
  await page.getByRole('dialog', { name: 'Sold out' }).getByRole('button', { name: 'Close' }).last().click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('Sold out').last(), 'the form shows which one').toBeVisible();
  await expect(button(page, 'Submit receipt')).toBeDisabled();
  await button(page, 'Remove Half of your orange juice is on us').last().click();
  await button(page, 'Submit receipt').dblclick();
  await button(page, 'Back to rewards').click();
  expect(own()).toHaveLength(1);

  sandbox.steer.reviewReceipt({ id: own()[0]!.id, photoFault: 'receipt_cannot_read' });
  await button(page, 'Cashback history').click();
  await rows(page).filter({ hasText: 'Receipt photo rejected' }).click();
  await button(page, 'Remove receipt').click();
  await button(page, 'Delete').click();
  await expect(page.getByRole('heading', { name: 'Summary' })).toBeHidden();
  expect(own()).toEqual([]);
});
