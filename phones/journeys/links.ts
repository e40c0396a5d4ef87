import assert from 'node:assert/strict';
import { LOCAL_SERVER } from '#/core/config/settings';
import { testID } from '#/core/testID';
import en from '#/i18n/catalogs/en';
import { gifts, linkTo } from '#sandbox/seed/gifts';
import { friendUser } from '#sandbox/seed/users';
import type { OpenedBy } from '../native/front';
import { signIn, type Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';

/** Where links lead, each with something that is there. */
const PLACES = [
  ['gettobrin://settings', 'settings-scroll'],
  ['gettobrin://history', 'History'],
] as const;

const INVITATION = 'gettobrin://shoppingList?code=WEEKEND';

const CONTINUE = testID.OnboardingIosTracking_btn_continue;

const OPENERS: ((url: string) => OpenedBy)[] = [(link) => ({ link }), (uri) => ({ push: { uri } })];

async function expectFollowed({ find, pass, requests }: RunningApp, times = 1) {
  await find('Answer later');
  await pass(2000);
  assert.equal(requests.filter((request) => request.includes('getByInviteCode')).length, times);
}

export const links: Journeys = ({ platform, test }) => {
  test('a link and a push lead to their place, with the app in front, behind and ended', async (simulated) => {
    let running = await simulated.startSignedIn();
    for (const openedBy of OPENERS) {
      for (const [url, sign] of PLACES) {
        await running.press('Home_tap');
        if (sign === 'History') await running.putAway();
        await running.open(openedBy(url));
        await running.find(sign);
      }
      running = simulated.start({ openedBy: openedBy('gettobrin://recycling-bag') });
      await running.find('Your bag');
    }
  });

  test('a tapped push is followed once, however many services tell of it', async ({ startSignedIn, start }) => {
    const push = { uri: INVITATION, ab_uri: INVITATION };
    const running = await startSignedIn();
    await running.open({ push });
    await expectFollowed(running);
    for (const openedBy of [{ push }, { campaign: INVITATION }]) await expectFollowed(start({ openedBy }));
  });

  test('a link is followed once, also by a new screen of the running app', async ({ startSignedIn, start }) => {
    await startSignedIn();
    const running = start({ openedBy: { link: INVITATION } });
    await expectFollowed(running);
    await running.press('Answer later');
    running.front.endScreen();
    await running.open({ link: INVITATION });
    await expectFollowed(running, 2);
    if (platform === 'ios') return;
    const woken = start({ startsInBackground: true });
    await woken.open({ link: INVITATION });
    await expectFollowed(woken);
  });

  test('a page opens in the browser, also one on the app’s own hosts', async ({ startSignedIn, start, sandbox }) => {
    const { data } = sandbox.state.news.find(({ _id }) => _id === 'million')!;
    const opened: string[] = [];
    const phone = { opens: (link: string) => void opened.push(link) };
    async function read({ open, press }: RunningApp) {
      await open({ link: 'gettobrin://notification?id=million' });
      await press('Read the report');
    }
    await read(await startSignedIn(phone));
    const own = `${LOCAL_SERVER.replace('http:', 'https:')}/report`;
    const foreign = data.web_link_for_button;
    data.web_link_for_button = own;
    await read(start(phone));
    assert.deepEqual(opened, [foreign, own]);
  });

  test('of two pushes that both have to load, the later one leads', async ({ startSignedIn }) => {
    const { open, network, find, pass } = await startSignedIn();
    network.turn({ delay: 800 });
    await open({ push: { uri: 'gettobrin://coupon?id=bun' } });
    await pass(400);
    await open({ push: { uri: 'gettobrin://notification?id=million' } });
    await find('One million packages');
  });

  test('also of two pushes that were tapped while the app was starting', async ({ startSignedIn, start, phone }) => {
    await startSignedIn();
    phone.network.delay = 2000;
    for (const wait of [1000, 2500]) {
      const { open, find, pass, putAway } = start({ openedBy: { push: { uri: 'gettobrin://coupon?id=bun' } } });
      await pass(wait);
      await putAway();
      await open({ push: { uri: 'gettobrin://notification?id=million' } });
      await find('One million packages');
    }
  });

  test('a push that has to load opens over the receipt of a payment that was answered first', async (simulated) => {
    const { open, network, find, press, write } = await simulated.startSignedIn();
    await press('Rewards_tap', 'donate', 'Clean Coast');
    await write('OrganizationDonation_txtInput_donationAmount', '5');
    network.turn({ hangs: /notifications|simple/ });
    await press('OrganizationDonation_btn_donate', 'Continue');
    await open({ push: { uri: 'gettobrin://notification?id=million' } });
    network.turn({ hangs: /notifications/ });
    await find('Thank you for your donation!');
    network.turn({});
    await find('One million packages');
  });

  test('a marketing push that launches the app opens its link', async ({ startSignedIn, start }) => {
    await startSignedIn();
    const { find } = start({ openedBy: { campaign: 'gettobrin://settings' } });
    await find('settings-scroll');
  });

  test('an invitation waits for the sign-in, also if the system ends the app meanwhile', async ({ start }) => {
    const first = start();
    await first.press('Continue', 'BTN_LOGIN');
    await first.open({ link: INVITATION });
    await first.pass(1000);
    // This link has a page of its own, and takes no invitation away.
    const second = start({ openedBy: { link: 'gettobrin://recover-password?code=1' } });
    await second.find(en['app.auth.forgotPassword.expired.title']);
    const third = start();
    await third.press('BTN_LOGIN');
    await signIn(third);
    await expectFollowed(third);
    await third.press('Answer later');
    const fourth = start();
    await fourth.find('Home_tap');
    await fourth.pass(3000);
    assert.equal(fourth.query('Answer later'), undefined);
  });

  test('an invitation of the last run gives way to the link of this one', async ({ start }) => {
    const first = start();
    await first.press('Continue', 'BTN_LOGIN');
    await first.open({ link: INVITATION });
    await first.pass(1000);
    const second = start({ openedBy: { link: 'gettobrin://history' } });
    await second.press('BTN_LOGIN');
    await signIn(second);
    await second.find('History');
    await second.pass(3000);
    assert.equal(second.query('Answer later'), undefined);
  });

  test('a gift that was tapped without a network waits for who goes to look for one', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    const box = en['app.gift.infoTapBox'];
    await app.open({ link: linkTo(gifts[0]!) });
    await app.find(box);
    app.network.turn({ isOff: true });
    await app.press(box);
    await app.pass(3000);
    await app.putAway();
    app.network.turn({ isOff: false });
    await app.open();
    await app.press(box);
    await app.find('You just got 100 Coins!');
    app.unusable.clear();
  });

  test('a gift waits until the app is in front', async (simulated) => {
    const { find, open, putAway } = await simulated.startSignedIn();
    await putAway();
    await open({ link: linkTo(gifts[0]!) });
    await find(en['app.gift.infoTapBox']);
  });

  test('a friend’s invitation is still there when the app has been installed', async ({ start }) => {
    const { find, press } = start({
      openedBy: { install: { af_channel: 'invite_friends', invite_code: friendUser.invite_code } },
    });
    await press('Continue', 'Create account', 'Continue with email');
    await find(`Referral code: ${friendUser.invite_code}`);
  });

  if (platform === 'ios') {
    test('a link leads to its screen, and the question about tracking waits for the dashboard', async (simulated) => {
      const { find, query, open, pass, press } = await simulated.startSignedIn();
      await open({ link: 'gettobrin://notifications' });
      await pass(3000);
      assert.equal(query(CONTINUE), undefined);
      await press('Home_tap');
      await find(CONTINUE);
    });
  }

  if (platform === 'android') {
    test('Android ends the app’s screen and keeps its code: each new screen has its own link', async (simulated) => {
      await simulated.startSignedIn();
      const { find, query, open, pass, pressBack, views } = simulated.start({
        openedBy: { link: 'gettobrin://settings' },
      });
      async function leave() {
        for (let presses = 0; views.all().length; presses++) {
          assert.ok(presses < 5, 'Back leads nowhere');
          await pressBack();
        }
      }
      await find('settings-scroll');
      await leave();
      await open({ link: 'gettobrin://history' });
      await find('History');
      await leave();
      await open({ push: { uri: 'gettobrin://settings' } });
      await find('settings-scroll');
      await leave();
      await open();
      await find('Home_tap');
      await pass(10_000);
      assert.equal(query('settings-scroll'), undefined);
    });
  }
};
