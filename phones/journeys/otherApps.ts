import assert from 'node:assert/strict';
import { APP, DASHBOARD, NEWS_CENTER_INNER_DASHBOARD_VIDEO } from '#/core/routes';
import en from '#/i18n/catalogs/en';
import { friendUser } from '#sandbox/seed/users';
import { screenOf, signIn, type Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';
import { insideOf } from '../tour';

const BANKS_LINK = 'gettobrin://tobrin-add-trustly-account';
const newsLink = (id: string) => `gettobrin://notification?id=${id}`;

/** The web page that is on screen. */
async function pageIn({ views, pass }: RunningApp) {
  for (let look = 0; look < 50; look++) {
    const page = views.all().find(({ viewName }) => viewName === 'RNCWebView');
    if (page) return page;
    await pass(200);
  }
  throw new Error('There is no web page');
}

export const otherApps: Journeys = ({ platform, test }) => {
  test('the bank’s page is there again after a look at the bank’s app, and opens that', async ({ startSignedIn }) => {
    const links: string[] = [];
    const app = await startSignedIn({ opens: (link) => void links.push(link) });
    await app.open({ link: BANKS_LINK });
    const first = await pageIn(app);
    const at = { url: String((first.props.newSource as { uri: string }).uri) };
    app.views.tell(first, 'topShouldStartLoadWithRequest', { ...at, url: 'bank://sign', lockIdentifier: 1 });
    assert.deepEqual(links, ['bank://sign']);

    const retried: number[] = [];
    app.views.commands.reload = ({ tag }) => void retried.push(tag);
    const isIphone = platform === 'ios';
    await app.putAway();
    app.views.tell(first, isIphone ? 'topContentProcessDidTerminate' : 'topRenderProcessGone', at);
    await app.open();
    await app.pass(1000);
    const second = await pageIn(app);
    assert.equal(second.tag === first.tag, isIphone);
    assert.deepEqual(retried.splice(0), isIphone ? [first.tag] : []);

    async function tryAgain() {
      const failure = { ...at, domain: 'NSURLErrorDomain', code: -1009, description: 'Offline' };
      app.views.tell(second, 'topLoadingError', failure);
      await app.press(en['app.phoneVerification.tryAgain']);
    }
    await tryAgain();
    app.views.tell(second, 'topLoadingProgress', { ...at, progress: 0.1 });
    await app.pass(5000);
    assert.equal((await pageIn(app)).tag, second.tag);
    assert.deepEqual(retried, [second.tag]);

    await tryAgain(); // to send a form, which Android doesn't do a second time
    await app.pass(5000);
    assert.notEqual((await pageIn(app)).tag, second.tag);
  });

  test('the bank’s page knows its user until they sign out', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    async function openPage() {
      await app.open({ link: BANKS_LINK });
      return app.webPages.cookiesOf(await pageIn(app));
    }
    (await openPage()).add('anna');
    await app.putAway();
    await app.open();
    assert.equal(app.webPages.cookiesOf(await pageIn(app)).size, 1);
    await app.open({ link: 'gettobrin://settings' });
    await app.press('btn-logout', 'Use another account');
    await signIn(app, friendUser);
    assert.equal((await openPage()).size, 0);
  });

  test('a video goes on after a look at another app', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    const video = { name: NEWS_CENTER_INNER_DASHBOARD_VIDEO, params: { uri: 'https://example.com/video.mp4' } };
    const { navigation } = insideOf(app);
    navigation.resetRoot({
      routes: [{ name: APP, state: { routes: [{ name: DASHBOARD, state: { routes: [video] } }] } }],
    });
    await app.pass(1000);
    assert.ok(app.videos.isPlaying());
    await app.putAway();
    assert.ok(!app.videos.isPlaying());
    await app.open();
    await app.pass(1000);
    assert.ok(app.videos.isPlaying());
  });

  test('a video of the video service shows when it is ready, and its links open outside', async ({ startSignedIn }) => {
    const links: string[] = [];
    const app = await startSignedIn({ opens: (link) => void links.push(link) });
    await app.open({ link: newsLink('sorting-plant') });
    const page = await pageIn(app);
    await app.find('Loading...');
    const { baseUrl } = page.props.newSource as { baseUrl: string };
    const navigate = (url: string, isTopFrame: boolean) => {
      // Android asks for the page alone.
      const frame = platform === 'ios' && { isTopFrame };
      app.views.tell(page, 'topShouldStartLoadWithRequest', { url, ...frame, lockIdentifier: 1 });
    };
    navigate(`${baseUrl}/`, true);
    if (platform === 'ios') navigate('https://www.youtube.com/embed/1', false);
    app.views.tell(page, 'topMessage', { url: baseUrl, data: 'ready' });
    await app.pass(100);
    assert.ok(!app.query('Loading...'));

    navigate('https://www.youtube.com/watch?v=1', true);
    app.views.tell(page, 'topOpenWindow', { targetUrl: 'https://www.youtube.com/watch?v=2' });
    await app.pass(100);
    assert.deepEqual(links, ['https://www.youtube.com/watch?v=1', 'https://www.youtube.com/watch?v=2']);
  });

  test('an email is written in the user’s own app, whichever it is', async ({ startSignedIn }) => {
    const links: string[] = [];
    const app = await startSignedIn({ opens: (link) => void links.push(link) });
    if (platform === 'ios') await app.press('Home', 'Continue'); // the question about tracking
    await app.open({ link: newsLink('havrik') });
    await app.press('Give praise to Havrik');
    assert.match(links[0]!, /^mailto:hello@havrik\.example\?/);
  });

  if (platform === 'android') {
    test('where the System WebView is off, a page can’t be loaded until it is on', async ({ startSignedIn, phone }) => {
      phone.systemWebView.isOff = true;
      const app = await startSignedIn();
      await app.open({ link: newsLink('sorting-plant') });
      await app.find(en['app.newsCenter.video.unavailable']);
      await app.open({ link: BANKS_LINK });
      await app.find(en['app.common.notLoaded']);
      phone.systemWebView.isOff = false;
      await app.press(en['app.phoneVerification.tryAgain']);
      await pageIn(app);
    });

    test('a push that starts the app doesn’t make it one for small screens', async ({ startSignedIn, start }) => {
      const phone = { screen: screenOf('android', 390, 640), refusesPermissions: true };
      await startSignedIn();
      const placeIn = async ({ views, find, pass }: RunningApp) => {
        await find('Enable camera access');
        await pass(1000);
        return views.boundsOf(await find('Enable camera access'));
      };
      const usual = await placeIn(start(phone));
      const pushed = start({ ...phone, startsInBackground: true });
      await pushed.open();
      assert.deepEqual(await placeIn(pushed), usual);
    });
  }
};
