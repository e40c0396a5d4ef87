import type { Page } from '@playwright/test';
import { expectAccessible } from './support/expectAccessible';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function openNews(page: Page) {
  await page.getByTestId('Home_tap').click();
  await button(page, /^News/).click();
  await expect(button(page, /One million packages/)).toBeVisible();
}

test('news are read with pictures, HTML and video, and a new item is found', async ({ page, sandbox }) => {
  await page.route('https://www.youtube.com/**', (route) => route.abort());
  await signIn(page);
  await openNews(page);
  await expectAccessible(page);
  //S list
  await button(page, 'Not Now').click();
  await expect(page.getByText('Turn on push notifications')).toBeHidden();

  await button(page, /One million packages/).click();
  await expect(page.getByRole('listitem')).toHaveCount(2);
  await expectAccessible(page);
  //S item
  await button(page, 'Previous').click();

  await button(page, /From bag to bin/).click();
  const video = page.getByLabel('Video', { exact: true });
  await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime)).toBeGreaterThan(0);
  //S video
  await button(page, 'Previous').click();

  await button(page, /Inside a sorting plant/).click();
  await expect(page.getByText('The video can’t be played right now.')).toBeVisible();
  //S embed
  await button(page, 'Previous').click();

  await test.step('the second page follows the first', async () => {
    await button(page, /Inside a sorting plant/).hover();
    await expect(async () => {
      await page.mouse.wheel(0, 2000);
      await expect(button(page, /Tip 1:/)).toBeVisible({ timeout: 500 });
    }).toPass();
  });

  sandbox.steer.publishNews();
  await page.getByRole('tab', { name: 'Scan' }).click();
  await expect(heading(page, 'News')).toHaveCount(0);
  await expect(page.getByText('Tip 1:')).toHaveCount(0);
  await openNews(page);
  await expect(button(page, /Fresh news/)).toBeVisible();
});

test('a survey keeps its answers through going back and a failure', async ({ page, sandbox }) => {
  await signIn(page);
  await openNews(page);
  await button(page, /How do you recycle/).click();
  await button(page, 'Go to Survey').click();

  await button(page, /^Next$/).click();
  await expect(page.getByText('Please select an answer.')).toBeVisible();
  //S q1
  await page.getByRole('radio', { name: 'None' }).click();
  await button(page, /^Next$/).click();
  await page.getByRole('checkbox', { name: 'Glass' }).click();
  await page.getByRole('checkbox', { name: 'Paper' }).click();
  await expectAccessible(page);
  //S q2
  await button(page, 'Previous').click();
  await expect(page.getByRole('radio', { name: 'None' })).toBeChecked();
  await button(page, /^Next$/).click();
  await expect(page.getByRole('checkbox', { name: 'Glass' })).toBeChecked();
  await button(page, /^Next$/).click();
  await page.getByRole('textbox').fill('More bins');
  //S q3

  sandbox.steer.disturb({ on: 'POST /notifications/:id/survey/answers', times: 1, status: 400, error: 'Not just now' });
  await button(page, 'Submit answers').click();
  await expect(page.getByText('Not just now')).toBeVisible();
  await button(page, 'Submit answers').click();
  await expect(heading(page, 'Thank you.')).toBeVisible();
  await expectAccessible(page);
  //S thanks
  expect(sandbox.state.surveyAnswers.map(({ answers }) => answers)).toEqual([
    [
      { question_id: 'trips', value: 0 },
      { question_id: 'materials', values: ['glass', 'paper'] },
      { question_id: 'wish', value: 'More bins' },
    ],
  ]);

  await page.getByRole('button', { name: 'Close' }).first().click();
  await expect(button(page, /One million packages/)).toBeVisible();
  await expect(page.getByText('How do you recycle?')).toHaveCount(0);
});
