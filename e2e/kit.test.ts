import type { Locator, Page } from '@playwright/test';
import { expect, test } from './support/test';

// What is drawn stands in `kitPage/Scene.tsx`.
test.use({ staticDir: 'dist/kit' });

const WINDOW = 844;
const KEYBOARD = 330;

type Owner = { setIsVisible(isVisible: boolean): void; closeAll(): void };

const notes = (page: Page) => page.getByTestId('notes');
const bottomOf = (locator: Locator) => locator.evaluate((element) => element.getBoundingClientRect().bottom);

async function open(page: Page, scene: string) {
  await page.goto(`/app/?scene=${scene}`);
  await page.getByRole('link', { name: 'Open' }).press('Enter');
  await expect(page.getByRole('dialog')).toBeInViewport();
}

for (const scene of ['sheet', 'modal']) {
  test(`in a ${scene}, typing in the middle of its owner's text keeps the cursor`, async ({ page }) => {
    await open(page, scene);
    await page.getByLabel('Words').press('Home');
    await page.keyboard.type('hello ');
    await expect(page.getByLabel('Words')).toHaveValue('hello world');
  });
}

test('an amount keeps the cursor where its field has changed what was typed', async ({ page }) => {
  await page.goto('/app/?scene=amount');
  const field = page.getByLabel('Amount');
  for (const [text, position, typed, result] of [
    ['15', 1, ',2', '1.25'],
    ['١٥', 1, '٫٢', '1.25'],
    ['125.50', 2, '.3', '12.3550'],
  ] as const) {
    await field.fill(text);
    await field.press('Home');
    for (let step = 0; step < position; step++) await field.press('ArrowRight');
    await page.keyboard.type(typed);
    await expect(field).toHaveValue(result);
  }
});

for (const [above, height] of [
  [0, WINDOW],
  [600, WINDOW],
  [0, 460],
] as const) {
  test(`in a window ${height} high, a field under ${above} points of content rises above the keyboard`, async ({
    page,
  }) => {
    await page.setViewportSize({ width: 390, height });
    await open(page, `sheet&above=${above}`);
    const field = page.getByLabel('Words');
    const showKeyboard = (keyboard: number) =>
      page.evaluate((value) => {
        Object.defineProperty(visualViewport, 'height', { value, configurable: true });
        visualViewport!.dispatchEvent(new Event('resize'));
      }, height - keyboard);
    await field.click();
    await showKeyboard(KEYBOARD);
    await expect.poll(() => bottomOf(field)).toBeLessThan(height - KEYBOARD);
    await expect(field).toBeInViewport({ ratio: 1 });
    await showKeyboard(0);
    await expect.poll(() => bottomOf(field)).toBeGreaterThan(height - 50);
  });
}

test("a sheet holds fields of its owner's form, and knows its route", async ({ page }) => {
  await open(page, 'form');
  await expect(page.getByText('Owner, in view')).toBeVisible();

  await page.getByRole('button', { name: 'Country' }).click();
  await expect(page.getByRole('radio').first()).toBeInViewport();
  expect(await page.getByRole('radio').count()).toBeLessThan(100);
  const last = page.getByRole('radio', { name: 'Country 250' });
  await page.getByRole('radio', { name: 'Country 5', exact: true }).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(last).toBeInViewport({ ratio: 0.9, timeout: 200 });
  }).toPass({ intervals: [50] });
  await last.click();

  await page.getByRole('button', { name: 'Born' }).click();
  await expect(page.locator('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.locator('dialog')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Born' })).toBeFocused();

  // The rules still run, although the list's sheet has come and gone.
  await page.getByRole('textbox').fill('x');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Too short')).toBeVisible();
  await page.getByRole('textbox').fill('Kim');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(notes(page)).toHaveText('{"country":250,"name":"Kim"}');
});

for (const [scene, button] of [
  ['bottomPopup', 'No'],
  ['popup', 'Yes'],
] as const) {
  test(`a double tap in a ${scene} counts once`, async ({ page }) => {
    await open(page, scene);
    await page.getByRole('button', { name: button }).dblclick();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(notes(page)).toHaveText(button.toLowerCase());
  });
}

test('a sheet that has closed itself lets the back button through', async ({ page }) => {
  await open(page, 'sheet');
  await page.keyboard.press('Escape');
  await expect(notes(page)).toHaveText('closed');
  await page.keyboard.press('Escape');
  await expect(notes(page)).toHaveText('closed back');
});

test('a sheet that is shown again as it closes stays, and can still be dragged away', async ({ page }) => {
  await open(page, 'sheet&above=200&hides');
  const field = page.getByLabel('Words');
  for (const pause of [0, 150, 280, 290, 300, 310]) {
    await field.click();
    await page.evaluate(async (time) => {
      const owner = window as unknown as Owner;
      owner.setIsVisible(false);
      await new Promise((resolve) => setTimeout(resolve, time));
      owner.setIsVisible(true);
      await new Promise((resolve) => setTimeout(resolve, 400)); // in which the old closing would end
    }, pause);
    await expect(field).toBeInViewport({ ratio: 1 });
  }
  await field.click();
  const { y } = (await page.getByRole('dialog').boundingBox())!;
  await page.mouse.move(195, y - 12);
  await page.mouse.down();
  await page.mouse.move(195, WINDOW - 20, { steps: 10 });
  await page.mouse.up();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('the command to close all sheets reaches one that is being put up', async ({ page }) => {
  await page.goto('/app/?scene=sheet');
  await page.waitForFunction(() => 'closeAll' in window);
  await page.evaluate(async () => {
    const owner = window as unknown as Owner;
    owner.setIsVisible(true);
    await new Promise((resolve) => setTimeout(resolve));
    owner.closeAll();
  });
  await expect(notes(page)).toHaveText('closed');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test("a sheet has its owner's paddings", async ({ page }) => {
  await open(page, 'padded');
  expect(await page.getByTestId('content').boundingBox()).toMatchObject({ x: 40, width: 310 });
});

test('a measured sheet shows all its content, and keeps room below its button', async ({ page }) => {
  await open(page, 'measured');
  const button = page.getByRole('button', { name: 'Save' });
  await expect.poll(async () => (await page.getByRole('dialog').boundingBox())!.y).toBeGreaterThan(WINDOW * 0.7);
  await button.hover();
  await expect(page.getByTestId('content')).toBeInViewport({ ratio: 1 });
  await expect.poll(() => bottomOf(button)).toBeLessThanOrEqual(WINDOW - 16);
});

test('pictures fill their frames, and a drawing has the colours of its style sheet', async ({ page }) => {
  const body =
    '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400"><style>.a{fill:#0a0}</style><rect class="a" width="400" height="400"/></svg>';
  await page.route(/photo$|drawing\.svg$/, (route) => route.fulfill({ contentType: 'image/svg+xml', body }));
  await page.goto('/app/?scene=pictures');
  const shape = page.locator('rect');
  await expect(shape).toHaveCSS('fill', 'rgb(0, 170, 0)');
  expect(await shape.boundingBox()).toMatchObject({ width: 80, height: 80 });
  expect(await page.getByTestId('photo').boundingBox()).toMatchObject({ width: 80, height: 80 });
});

test('a small control is pressed on 44 points, but never in its neighbour', async ({ page }) => {
  await page.goto('/app/?scene=controls');
  const { x, y } = (await page.getByRole('button', { name: 'u' }).boundingBox())!;
  for (const above of [-8, 22, 26, 56]) await page.mouse.click(x + 12, y + above);
  await page.mouse.click(x + 32, y + 12);
  await expect(notes(page)).toHaveText('upper upper lower lower upper');
});

test('Escape leaves a field with what was typed, and only then the screen', async ({ page }) => {
  await page.goto('/app/?scene=controls');
  const field = page.getByLabel('Words');
  await field.fill('hello');
  await page.keyboard.press('Escape');
  await expect(field).not.toBeFocused();
  await expect(field).toHaveValue('hello');
  await expect(notes(page)).toHaveText('');
  await page.keyboard.press('Escape');
  await expect(notes(page)).toHaveText('back');
});

test('a control that moves away as it is pressed, because a field shows its error, is pressed once', async ({
  page,
}) => {
  await page.goto('/app/?scene=required');
  await page.getByLabel('Name').click();
  await page.getByRole('link', { name: 'Without a name' }).dblclick({ delay: 100 });
  await expect(page.getByText('Too short')).toBeVisible();
  await expect(notes(page)).toHaveText('pressed');
});

test('a slider follows the mouse to its end, also where the app is drawn smaller', async ({ page }) => {
  await page.setViewportSize({ width: 683, height: 284 });
  await page.goto('/app/?scene=slider');
  const { x, y, width, height } = (await page.getByRole('slider').boundingBox())!;
  await page.mouse.click(x + width / 2, y + height / 2);
  await page.mouse.click(x + width - 1, y + height / 2);
  await expect(notes(page)).toHaveText('size 3 size 5');
});

test('a browser window of any shape has all of a phone in it, where things stand as measured', async ({ page }) => {
  await page.setViewportSize({ width: 1366, height: 650 });
  await page.goto('/app/?scene=tooltip');
  const boxOf = (locator: Locator) => locator.evaluate((element) => element.getBoundingClientRect().toJSON());
  /** The app hears of a new size with the browser's next drawing. */
  const expectPhone = (box: Record<string, number>) =>
    expect.poll(() => boxOf(page.locator('#root'))).toMatchObject(box);
  await expectPhone({ left: 488, right: 878, top: 0, bottom: 650 });

  await page.setViewportSize({ width: 683, height: 284 });
  await expectPhone({ left: 244, right: 439, top: 0, bottom: 284 });
  await page.waitForTimeout(1000); // the tooltip measures its anchor late
  await page.getByRole('link', { name: 'Open' }).press('Enter');
  const copy = page.getByRole('dialog', { name: 'Hint' }).getByTestId('anchor');
  const anchor = await boxOf(page.getByTestId('anchor').first());
  await expect
    .poll(() => boxOf(copy))
    .toMatchObject({ left: expect.closeTo(anchor.left, 0), top: expect.closeTo(anchor.top, 0) });

  await page.setViewportSize({ width: 320, height: 568 });
  await expectPhone({ left: 0, right: 320, top: 0, bottom: 568 });
});

test('the second half of a double tap on an alert does not reach what lies below', async ({ page }) => {
  await page.goto('/app/?scene=alert');
  const ask = page.getByRole('button', { name: 'Ask' });
  await ask.click();
  await page.getByRole('button', { name: 'OK' }).dblclick();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await ask.click();
  await expect(notes(page)).toHaveText('asked asked');
});

test.describe('by a finger', () => {
  test.use({ hasTouch: true });

  test('only a tap on the same spot is the second half of a double tap', async ({ page }) => {
    await page.addInitScript(() => Object.defineProperty(UIEvent.prototype, 'detail', { value: 1 }));
    await page.goto('/app/?scene=alert');
    const ask = page.getByRole('button', { name: 'Ask' });
    const ok = page.getByRole('button', { name: 'OK' });
    for (const [apart, heard] of [
      [0, 'asked'],
      [100, 'asked asked asked'],
    ] as const) {
      await ask.tap();
      const { x, y } = (await ok.boundingBox())!;
      await page.waitForTimeout(500); // longer than a double tap takes
      await Promise.all([0, apart].map((below) => page.touchscreen.tap(x + 20, y + 20 + below)));
      await expect(ok).toBeVisible({ visible: apart > 0 });
      await expect(notes(page)).toHaveText(heard);
      await page.waitForTimeout(500);
    }
  });
});

test('a double tap does not answer the alert that its first half has opened', async ({ page }) => {
  await page.goto('/app/?scene=alert');
  await page.getByRole('button', { name: 'Ask' }).click();
  const ok = page.getByRole('button', { name: 'OK' });
  const { x, y } = (await ok.boundingBox())!;
  await ok.click();
  await page.mouse.dblclick(x + 20, y + 20);
  await expect(ok).toBeVisible();
});
