import assert from 'node:assert/strict';
import type { Store } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { SCANNER_CREATE_STATION_KIND_OF_STATION_NEW, STATION_REPORT } from '#/core/routes';
import en from '#/i18n/catalogs/en';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';
import { insideOf } from '../tour';

type Inside = ReturnType<typeof insideOf> & { store: Store<RootState> };

export const atTheBins: Journeys = ({ platform, test }) => {
  test('where the stations are long in coming, the bag goes to the bins that are known', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    await app.scan(OAT_DRINK.code);
    await app.find(OAT_DRINK.name);
    await app.press('scanner_button_doneScanning', 'Explore the map');
    app.network.turn({ hangs: /radius$/ });
    await app.press(en['app.stationCard.recycleHere'], 'Continue');
    await app.find('Your Rewards');
    app.unusable.clear();
  });

  test('a new user without a network doesn’t read that there are no stations', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    const { navigation, store } = insideOf(app) as Inside;
    store.dispatch({ type: 'Station/SAVE_STATE_CREATE_STATION', data: { name: 'Never finished' } });
    navigation.navigate(SCANNER_CREATE_STATION_KIND_OF_STATION_NEW, { mode: 'dashboard' });
    await app.press('Recycling station');
    app.network.turn({ isOff: true });
    await app.press('Continue');
    await app.find(en['app.app.check.internetConnection']);
    await app.pass(10_000);
    assert.equal(app.query(en['app.onboarding.locationsNearby.noneFound.title']), undefined);
    assert.equal(store.getState().station.tempStation.name, undefined);
    app.unusable.clear();
  });

  test('a report begins without the photo of another one', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    const { navigation, store } = insideOf(app) as Inside;
    store.dispatch({ type: 'Station/SAVE_REPORT_STATION_IMAGE', data: { uri: 'file:///bins.jpg' } });
    navigation.navigate(STATION_REPORT, { stationId: 'stockholm-2' });
    await app.find('Take a photo');
    app.unusable.clear();
  });

  test('who is thanked for a package’s data closes that by a tap beside it', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    const { store } = insideOf(app) as Inside;
    store.dispatch({ type: 'CrowdsourcedPackages/SHOW_THANK_YOU' });
    store.dispatch({ type: 'CrowdsourcedPackages/SET_IS_CROWDSOURCED_PACKAGES_MODAL_VISIBLE', value: true });
    await app.find('Thank you!');
    await app.pass(1000);
    await app.tap({ x: 195, y: 300 });
    await app.pass(1000);
    assert.equal(app.query('Thank you!'), undefined);
    app.unusable.clear();
  });

  // On an iPhone of this size the two buttons lie apart.
  if (platform === 'android') {
    test('a second, slow press on “Continue” doesn’t close the receipt', async ({ startSignedIn }) => {
      const app = await startSignedIn();
      await app.scan(OAT_DRINK.code);
      await app.find(OAT_DRINK.name);
      await app.press('scanner_button_doneScanning');
      await app.find('stationsThrowItems_button_continue');
      await app.pass(1000);
      // There lie both "Continue" and the receipt's "Close".
      const { x, y, width } = app.views.boundsOf(await app.find('stationsThrowItems_button_continue'));
      const place = { x: x + width / 2, y: y + 10 };
      app.network.turn({ hangs: /amification/ });
      await app.tap(place);
      await app.find('Fetching rewards...');
      await app.pass(1000);
      app.network.turn({});
      await app.find('Your Rewards');
      await app.pass(300);
      await app.tap(place);
      await app.pass(2000);
      await app.find('Your Rewards');
      await app.press('Close');
      await app.find('Home_tap');
    });
  }
};
