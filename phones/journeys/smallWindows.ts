import assert from 'node:assert/strict';
import { loginType } from '#/core/user/loginType';
import en from '#/i18n/catalogs/en';
import no from '#/i18n/catalogs/no';
import { addToBag } from '#sandbox/recycling';
import { demoUser } from '#sandbox/seed/users';
import { switchMarket } from '../../e2e/support/switchMarket';
import { OAT_DRINK, screenOf, type Journeys } from '../simulatedPhone';
import { expectInSight } from './expectInSight';

/** A phone that folds, in points. */
const OPEN = { width: 673, height: 841 };
const CLOSED = { width: 344, height: 882 };

/** Of Mission 4: the last of them completes it. */
const MISSION = ['9520001400155', '9520001400155', '9520001400155', '9520001300615', '9520001300233'];

export const smallWindows: Journeys = ({ platform, test }) => {
  const low = screenOf(platform, 360, 640);

  for (const stations of ['one station', 'several stations']) {
    test(`who closes a fold can still drop off, at ${stations}`, async ({ startSignedIn, sandbox }) => {
      const { state } = sandbox;
      if (stations === 'one station') state.stations = state.stations.filter(({ _id }) => _id === 'stockholm-1');
      const app = await startSignedIn({ screen: screenOf(platform, OPEN.width, OPEN.height) });
      const { scan, find, press, window } = app;
      await scan(OAT_DRINK.code);
      await find(OAT_DRINK.name);
      window.resize(CLOSED);
      await expectInSight(app, 'scanner_button_doneScanning');
      await press('scanner_button_doneScanning', 'Explore the map');
      await expectInSight(app, en['app.stationCard.recycleHere']);
      await press(en['app.stationCard.recycleHere'], 'Continue');
      await find('Your Rewards');
    });
  }

  test('who closes a fold can still close a hint', async ({ startSignedIn }) => {
    const { window, open, press } = await startSignedIn({ screen: screenOf(platform, OPEN.width, OPEN.height) });
    window.resize(CLOSED);
    await open({ link: 'gettobrin://shopping-lists-view' });
    await press(en['app.commons.navigation.close'], en['app.shoppingList.addList']);
  });

  test('a sheet follows into half a screen', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    await app.press('Scanner_tap', 'Help');
    await app.pass(1000);
    app.window.resize({ width: 390, height: 400, display: { width: 390, height: 844 } });
    await expectInSight(app, en['app.scanner.demo.step1.title']);
  });

  if (platform === 'ios') {
    test('a status bar at the side covers no button', async ({ startSignedIn }) => {
      const insets = { top: 0, right: 84, bottom: 34, left: 0 };
      const app = await startSignedIn({ screen: { ...screenOf(platform, 466, 678), insets } });
      await expectInSight(app, 'Profile_tap');
    });
  } else {
    test('the app reaches over glass that is bent at the sides', async ({ startSignedIn }) => {
      const insets = { top: 40, right: 12, bottom: 24, left: 12 };
      const { views, find } = await startSignedIn({ screen: { ...screenOf(platform), insets } });
      assert.equal(views.boundsOf(await find('Home_tap')).x, 0);
    });
  }

  test('on a low phone the button of a celebration stands above the system’s bar', async ({
    startSignedIn,
    sandbox,
  }) => {
    const app = await startSignedIn({ screen: low });
    await app.pass(3000);
    addToBag(
      sandbox,
      demoUser,
      MISSION.map((code) => ({ code })),
    ); // on another phone
    await expectInSight(app, 'celebration-button');
  });

  test('on a low phone the scanner’s hint can be read to its end, in Norwegian, too', async (simulated) => {
    const { phone, sandbox, startSignedIn, start } = simulated;
    await (await startSignedIn()).putAway();
    const saved = JSON.parse(phone.stores.default!['persist:root']!);
    const settings = JSON.parse(switchMarket(sandbox, 'SE', 'no'));
    phone.stores.default!['persist:root'] = JSON.stringify({ ...saved, ...settings });
    const app = start({ screen: low });
    await expectInSight(app, no['app.scanner.idel.hint']!, 'Scanner_tap');
  });

  test('on a low phone each way in stands above the system’s bar, in Polish, too', async ({
    phone,
    sandbox,
    start,
  }) => {
    const settings = JSON.parse(JSON.parse(switchMarket(sandbox, 'PL', 'pl')).appSettings);
    const lastUser = { fullname: 'Anna Nowak', lastLoginMethod: loginType.PASSWORD };
    for (const savedUserData of [null, lastUser]) {
      const appSettings = JSON.stringify({ ...settings, savedUserData });
      phone.stores.default = { 'persist:root': JSON.stringify({ appSettings }) };
      for (const screen of [low, screenOf(platform, 320, 568)]) {
        await expectInSight(start({ screen }), 'BTN_LOGIN');
      }
    }
  });

  test('who is too young can read why the card of a package in the bag says so little', async (simulated) => {
    const { sandbox, startSignedIn } = simulated;
    for (const user of sandbox.state.users) user.date_of_birth = `${new Date().getFullYear() - 12}-01-01T12:00:00`;
    addToBag(sandbox, demoUser, [{ code: '9520001200489' }]);
    const app = await startSignedIn();
    await app.press('Your bag, 1', en['app.scanner.productCard.ageRestricted.title']);
    await app.find(en['app.scanner.productCard.ageRestricted.secondaryAction']);
    await app.pass(1000);
    app.lookAround(); // would find a torn text
  });
};
