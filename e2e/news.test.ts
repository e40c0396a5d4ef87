import type { Page } from '@playwright/test';
import { newsItem } from '#sandbox/seed/news';
import { demoUser } from '#sandbox/seed/users';
import { lastButton } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { readSnapshot } from './support/readSnapshot';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

const SERVICE = 'https://www.youtube.com';

/** What the video service's client does, in its documented form: it puts a player in the element's place. */
const playerClient = (says: string) => `
  window.YT = {
    Player: function (id, { videoId, playerVars, events }) {
      const frame = document.createElement('iframe');
      frame.src = '${SERVICE}/embed/' + videoId + '?' + new URLSearchParams(playerVars);
      frame.onload = () => events['${says}']?.({ target: this });
      document.getElementById(id).replaceWith(frame);
    },
  };
  onYouTubeIframeAPIReady();`;

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function openNews(page: Page) {
  await page.getByTestId('Home_tap').click();
  await lastButton(page, /^News/).click();
  await expect(lastButton(page, /One million packages/)).toBeVisible();
}

test('news are read with pictures, HTML and video, and a new item is found', async ({ page, sandbox }) => {
  await page.route('https://www.youtube.com/**', (route) => route.abort());
  await signIn(page);
  await openNews(page);
  await expectAccessible(page);
  await lastButton(page, 'Not Now').click();
  await expect(page.getByText('Turn on push notifications')).toBeHidden();

  await lastButton(page, /One million packages/).click();
  await expect(page.getByRole('listitem')).toHaveCount(2);
  await expectAccessible(page);
  await lastButton(page, 'Previous').click();

  await lastButton(page, /From bag to bin/).click();
  const video = page.getByLabel('Video', { exact: true });
  await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime)).toBeGreaterThan(0);
  await lastButton(page, 'Previous').click();

  await lastButton(page, /Inside a sorting plant/).click();
  await expect(page.getByText('The video can’t be played right now.')).toBeVisible();
  await lastButton(page, 'Previous').click();

  await test.step('the second page follows the first', async () => {
    await lastButton(page, /Inside a sorting plant/).hover();
    await expect(async () => {
      await page.mouse.wheel(0, 2000);
      await expect(lastButton(page, /Tip 1:/)).toBeVisible({ timeout: 500 });
    }).toPass();
  });

  sandbox.steer.publishNews();
  await page.getByRole('tab', { name: 'Scan' }).click();
  await expect(heading(page, 'News')).toHaveCount(0);
  await expect(page.getByText('Tip 1:')).toHaveCount(0);
  await openNews(page);
  await expect(lastButton(page, /Fresh news/)).toBeVisible();
});

test('a video of the video service shows, also when its player never says that it is ready', async ({ page }) => {
  let says = 'onReady';
  await page.route(`${SERVICE}/iframe_api`, (route) =>
    route.fulfill({ contentType: 'text/javascript', body: playerClient(says) }),
  );
  await page.route(`${SERVICE}/embed/**`, (route) =>
    route.fulfill({ contentType: 'text/html', body: `Player for ${route.request().headers().referer}` }),
  );
  await page.clock.install();
  await signIn(page);
  await openNews(page);
  const player = page
    .frameLocator('[title=Video]')
    .frameLocator('iframe')
    .getByText(`Player for ${new URL(page.url()).origin}/`);
  const loading = page.getByText('Loading...');

  await lastButton(page, /Inside a sorting plant/).click();
  await expect(player).toBeVisible();
  await expect(loading).toBeHidden();
  await lastButton(page, 'Previous').click();

  says = 'nothing';
  await lastButton(page, /Inside a sorting plant/).click();
  await expect(player).toBeVisible();
  await expect(loading).toBeVisible();
  await page.clock.fastForward(15_000);
  await expect(loading).toBeHidden();
  await expect(player).toBeVisible();
});

test('a survey keeps its answers through going back and a failure', async ({ page, sandbox }) => {
  await signIn(page);
  await openNews(page);
  await lastButton(page, /How do you recycle/).click();
  await lastButton(page, 'Go to Survey').click();

  await test.step('the arrow asks before it leaves, the back button does not', async () => {
    const reopen = async () => {
      await expect(heading(page, 'Survey')).toHaveCount(0);
      await lastButton(page, /How do you recycle/).click();
      await lastButton(page, 'Go to Survey').click();
      await expect(heading(page, 'Survey')).toBeVisible();
      await expect(page.getByText('Go to Survey')).toHaveCount(0);
    };
    await expect(page.getByText('Go to Survey')).toHaveCount(0);
    await lastButton(page, 'Previous').click();
    await lastButton(page, /^Yes$/).click();
    await reopen();
    await page.goBack();
    await reopen();
  });

  await lastButton(page, /^Next$/).click();
  await expect(page.getByText('Please select an answer.')).toBeVisible();
  await page.getByRole('radio', { name: 'None' }).click();
  await lastButton(page, /^Next$/).click();
  await page.getByRole('checkbox', { name: 'Glass' }).click();
  await page.getByRole('checkbox', { name: 'Paper' }).click();
  await expectAccessible(page);
  await lastButton(page, 'Previous').click();
  await expect(page.getByRole('radio', { name: 'None' })).toBeChecked();
  await lastButton(page, /^Next$/).click();
  await expect(page.getByRole('checkbox', { name: 'Glass' })).toBeChecked();
  await lastButton(page, /^Next$/).click();
  await page.getByRole('textbox').fill('More bins');

  sandbox.steer.disturb({ on: 'POST /notifications/:id/survey/answers', times: 1, status: 400, error: 'Not just now' });
  await lastButton(page, 'Submit answers').click();
  await expect(page.getByText('Not just now')).toBeVisible();
  await lastButton(page, 'Submit answers').click();
  await expect(heading(page, 'Thank you.')).toBeVisible();
  await expectAccessible(page);
  expect(sandbox.state.surveyAnswers.map(({ answers }) => answers)).toEqual([
    [
      { question_id: 'trips', value: 0 },
      { question_id: 'materials', values: ['glass', 'paper'] },
      { question_id: 'wish', value: 'More bins' },
    ],
  ]);

  await page.getByRole('button', { name: 'Close' }).first().click();
  await expect(lastButton(page, /One million packages/)).toBeVisible();
  await expect(page.getByText('How do you recycle?')).toHaveCount(0);
});

test('a survey that was answered on another phone leaves the list', async ({ page, sandbox }) => {
  const item = sandbox.state.news.find(({ _id }) => _id === 'habits')!;
  item.data = { ...item.data, survey: item.data.survey!.slice(0, 1) };
  await signIn(page);
  await openNews(page);
  await lastButton(page, /How do you recycle/).click();
  await lastButton(page, 'Go to Survey').click();
  await page.getByRole('radio', { name: 'None' }).click();
  sandbox.state.surveyAnswers.push({ owner: demoUser.id, newsId: item._id, answers: [] });
  await lastButton(page, 'Submit answers').click();
  await expect(page.getByText('This news item is no longer there.')).toBeVisible();
  await page.goBack();
  await expect(lastButton(page, /One million packages/)).toBeVisible();
  await expect(page.getByText('How do you recycle?')).toHaveCount(0);
});

test('what a news item brings from outside runs nothing and adds nothing to a mail', async ({ page, sandbox }) => {
  const withButton = (title: string, link: string, more = {}) =>
    newsItem(title, 0, {
      title,
      show_web_button: true,
      web_button_label: 'Follow',
      web_button_type: 'external_web',
      web_link_for_button: link,
      ...more,
    });
  const attack = 'document.title="attacked"';
  sandbox.state.news.unshift(
    withButton('A call', 'tel:123'),
    withButton('A script', `javascript:${attack}`, {
      type: 'PRODUCT',
      company_id: { data: { name: 'Them', email: 'them@example.com?bcc=spy' } },
      description: `<script>${attack}</script><img src="/none" onerror='${attack}'><iframe src="/"></iframe>`,
    }),
  );
  const opened = () => page.evaluate(() => standIns!.linkOpener!.recorded.map(([, link]) => link));
  const hasDot = async () => (await readSnapshot(page)).appSettings.newNewsExists;

  await signIn(page);
  await test.step('the store’s bell puts the dot out for good', async () => {
    await page.getByTestId('Home_tap').click();
    await expect.poll(hasDot).toBe(true);
    await page.getByRole('tab', { name: 'Rewards' }).click();
    await expect(page.getByTestId('dashboard')).toHaveCount(0);
    await lastButton(page, /^News/).click();
    await page.getByTestId('dashboard').waitFor({ state: 'attached' });
    await lastButton(page, /A call/).click();
    await expect.poll(hasDot).toBe(false);
  });

  await lastButton(page, 'Follow').click();
  await lastButton(page, 'Previous').click();
  await lastButton(page, /A script/).click();
  await expect(heading(page, 'A call')).toHaveCount(0);
  await lastButton(page, 'Follow').click();
  await lastButton(page, 'Notify Them').click();
  await expect
    .poll(opened)
    .toEqual([expect.stringMatching(/^mailto:them@example.com%3Fbcc%3Dspy\?subject=[^ &]+&body=[^ &]+$/)]);
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page).not.toHaveTitle('attacked');
});
