import assert from 'node:assert/strict';
import { SCANNER_CREATE_STATION_KIND_OF_STATION_NEW } from '#/core/routes';
import { households } from '#sandbox/seed/households';
import { towns } from '#sandbox/seed/towns';
import { demoUser } from '#sandbox/seed/users';
import type { Journeys } from '../simulatedPhone';
import { insideOf } from '../tour';

const PAGE = { latitude: 36.9147, longitude: -111.4558 };

export const worldwide: Journeys = ({ test }) => {
  test('who comes to a country without shared bags has their own again', async ({ sandbox, startSignedIn, start }) => {
    towns.push({
      name: 'Page',
      centre: [PAGE.latitude, PAGE.longitude],
      streets: ['Elm Street'],
      address: { countryName: 'United States', countryCode: 'US', postcode: '86040' },
    });
    const { name } = households[0]!;
    sandbox.state.households[0]!.members.push(demoUser.id);
    const app = await startSignedIn();
    await app.press('Scanner_tap', 'Your bag, 0');
    await app.pass(2000);
    await app.tap({ x: 195, y: 71 });
    await app.press(name);
    await app.pass(2000);
    await app.putAway();
    const there = start({ position: PAGE });
    await there.find(`${name}, 0`);
    await there.press('Yes, change country');
    await there.pass(5000);
    there.unusable.clear();
    app.unusable.clear();
    assert.ok(there.query('Your bag, 0'), 'the shared bag is still chosen');
  });

  test('who sends the answers of a survey without a network sees why nothing happens', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    await app.putAway();
    await app.open({ link: 'gettobrin://notification?id=habits' });
    await app.press('Go to Survey', 'One', 'Next', 'Glass', 'Next');
    await app.write('What would make it easier?', 'Bins');
    app.network.turn({ isOff: true });
    await app.pass(6000);
    await app.press('Submit answers');
    await app.pass(1000);
    assert.equal(app.keyboard.focused(), undefined);
    await app.find('Please check your internet connection');
    app.unusable.clear();
  });

  for (const [metres, answer] of [
    [0, 'Too close to another recycling location'],
    [60, 'Are your recycle bins here?'],
  ] as const) {
    test(`who adds a station ${metres} m from another one reads at once whether they may`, async (simulated) => {
      const [longitude, latitude] = simulated.sandbox.state.stations.find(({ _id }) => _id === 'stockholm-1')!.data
        .location.coordinates;
      const position = { latitude: latitude + metres / 111_320, longitude };
      const app = await simulated.startSignedIn({ position });
      const { navigation } = insideOf(app);
      navigation.navigate(SCANNER_CREATE_STATION_KIND_OF_STATION_NEW, { mode: 'dashboard' });
      await app.press('Recycling station', 'Continue', 'Add a new one anyway');
      await app.find(answer);
      app.unusable.clear();
    });
  }
};
