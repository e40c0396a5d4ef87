import type { Locator, Page } from '@playwright/test';
import { balanceOf } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { expectStreams } from './support/expectStreams';
import { keepScanCardsOpen } from './support/keepScanCardsOpen';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

const BREAD = 'Money back on rye crispbread';

async function pickPdf(page: Page, file: string | { name: string; mimeType: string; buffer: Buffer }) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, 'Choose from files').click()]);
  await chooser.setFiles(file);
}

const middleOf = (drawing: Locator) =>
  drawing.evaluate((canvas: HTMLCanvasElement) => [
    ...canvas.getContext('2d')!.getImageData(canvas.width / 2, canvas.height / 2, 1, 1).data,
  ]);

test('a PDF is refused for its size and by the reader, is then sent once, and pays', async ({ page, sandbox }) => {
  const before = balanceOf(sandbox.state, demoUser);
  await signIn(page);
  await openLink(page, 'rewards');
  await page.getByRole('tab', { name: 'Cashback' }).click();
  await expect(page.getByText('Submit receipts for cashback')).toBeVisible();
  await button(page, /^Add to list/)
    .first()
    .dblclick();
  await expect(page.getByText('1 Cashback')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Add receipt and redeem').click();
  await expect(page.getByRole('heading', { name: 'My cashbacks' })).toBeVisible();
  const header = button(page, 'Previous').locator('xpath=ancestor::*[contains(., "My cashbacks")][1]');
  await expect(header).toContainText(String(before.points));
  await button(page, 'Add receipt and redeem').last().click();

  await pickPdf(page, { name: 'year.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(10.5 * 1024 * 1024) });
  await expect(page.getByText('File is too big.')).toBeVisible();
  await expectAccessible(page);
  // A grey picture, in the form (JPEG 2000) that some scanners write.
  await pickPdf(page, 'e2e/support/scanned.pdf');
  await expect.poll(() => middleOf(page.locator('canvas'))).toEqual([128, 128, 128, 255]);

  sandbox.steer.setReceiptReader({ mode: 'Can’t read' });
  await button(page, 'Continue').click();
  const refusal = page.getByRole('dialog', { name: 'We can’t read your receipt' });
  await refusal.getByRole('button', { name: 'Close' }).last().click();
  await expect(refusal).toBeHidden();

  const on = 'POST /vouchers/receipts/redeem';
  sandbox.steer.setReceiptReader({ mode: 'Reads' });
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  // Else the list of receipts would tell that it has arrived.
  sandbox.steer.disturb({ on: 'GET /vouchers/receipts/redeem', times: 1, status: 400 });
  await button(page, 'Continue').click();
  const doubt = page.getByRole('dialog', { name: /may have gone through/ });
  await doubt.getByRole('button', { name: 'Close' }).last().click();
  await expect(doubt).toBeHidden();
  const release = sandbox.hold({ on, times: 1 });
  await button(page, 'Continue').dblclick();
  release();
  await expect(page.getByText('Cashback on the way!')).toBeVisible();
  await expectAccessible(page);
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'My cashbacks' })).toBeVisible();
  const own = sandbox.state.receipts.filter(({ owner }) => owner === demoUser.id);
  expect(own).toHaveLength(1);

  // It tells of the cash.
  await expectStreams(sandbox, 1);
  sandbox.steer.reviewReceipt({ id: own[0]!.id });
  await page.getByTestId('Rewards_tap').click();
  await page.getByRole('tab', { name: 'Cashback' }).click();
  await expect(page.getByText(`${(before.cash + 8).toFixed(2)} SEK`).last()).toBeVisible();
  await expect(page.getByText('No cashback chosen').first()).toBeVisible();
  await button(page, 'Cashback history').click();
  await page.getByRole('tab', { name: 'Used' }).click();
  await expect(page.getByRole('button', { name: BREAD }).filter({ hasText: 'Approved' })).toBeInViewport();
  await expectAccessible(page);
  expect(balanceOf(sandbox.state, demoUser)).toMatchObject({ cash: before.cash + 8, points: before.points - 20 });
});

test.describe('on the sandbox’s page', () => {
  test.use({ viewport: DESKTOP });

  test('cashback from a product’s card is photographed, and the visitor refuses it', async ({ page }) => {
    const { app, button, sheet, section, show, openSignedIn } = sandboxPage(page);
    await keepScanCardsOpen(page);
    await openSignedIn();
    await show('Rye crispbread, 450 g');
    await sheet('Rye crispbread').getByRole('button', { name: 'Add to list' }).click({ timeout: 20_000 });
    await openLink(page.frame('sandbox-phone')!, 'rewards');
    await button('Add receipt and redeem').click();
    await expect(app.getByRole('heading', { name: 'My cashbacks' })).toBeVisible();
    await button('Add receipt and redeem').last().click();
    await button('Take a photo').click();
    await show('A shop’s receipt');
    await expect(app.getByAltText('Before the camera')).toBeVisible();
    await button('Take a photo').last().click();
    await expect(app.getByText('Happy with the receipt?')).toBeVisible();
    await button('Continue').click();
    await button('Back to rewards').click();

    await section('Cashback').getByLabel('Refuse').selectOption({ label: 'Photo: No date' });
    await expect(section('Cashback').getByLabel('Refuse')).toBeHidden();
    await button('Cashback history').click();
    await app.getByText('Receipt photo rejected').click();
    await expect(app.getByText('Purchase date not visible')).toBeVisible();
  });
});
