import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { addToBag } from '#sandbox/recycling';
import { UNKNOWN_CODE } from '#sandbox/seed/packageCatalog';
import { demoUser } from '#sandbox/seed/users';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';
import { expectInSight } from './expectInSight';

/** Whether the next screen is still on its way from the right. */
async function slides({ press, find, views }: RunningApp) {
  await press('Rewards_tap', 'Coupons', 'A cinnamon bun, on the house, 60 Coins');
  return views.boundsOf(await find('About')).x > views.screen().size.width;
}

export const motion: Journeys = ({ test }) => {
  test('who asks the system for less motion has none, from the start or from then on', async (simulated) => {
    assert.ok(await slides(await simulated.startSignedIn()));
    assert.ok(!(await slides(simulated.start({ motion: { isReduced: true } }))));
    const running = simulated.start();
    await running.find('Home_tap');
    running.animations.setReducedMotion();
    assert.ok(!(await slides(running)));
  });

  test('the screen below is in its place, also when its user has asked for less motion meanwhile', async (simulated) => {
    const app = await simulated.startSignedIn();
    await slides(app);
    await app.pass(1000);
    app.animations.setReducedMotion();
    await app.press('Previous');
    await expectInSight(app, 'A cinnamon bun, on the house, 60 Coins');
  });

  test('who wants less motion sees what they have moved into a new bag', async ({ startSignedIn, sandbox }) => {
    addToBag(sandbox, demoUser, [OAT_DRINK, { code: UNKNOWN_CODE }]);
    const { press, write, find } = await startSignedIn({ motion: { isReduced: true } });
    await press('Your bag, 2', 'Your bag', en['app.household.recyclingBagModal.create']);
    await write(en['app.household.createRecyclingBag.input.label'], 'Kitchen');
    await press(en['app.household.createBag.button'], en['app.household.moveConfirm.moveButton']);
    await find('Kitchen');
    await find(OAT_DRINK.name);
  });

  test('who wants less motion gets a receipt over the map', async ({ startSignedIn, sandbox }) => {
    addToBag(sandbox, demoUser, [OAT_DRINK]);
    const { press, find, pass } = await startSignedIn({ motion: { isReduced: true } });
    await press('scanner_button_doneScanning', 'Continue');
    await find('Your Rewards');
    await pass(2000); // the map goes on looking for stations
  });

  test('sheets follow the wish for less motion', async ({ startSignedIn }) => {
    const { scan, press, find, pass, views, animations } = await startSignedIn();
    animations.setReducedMotion();
    await scan(UNKNOWN_CODE);
    await press('Add name');
    const places = new Set<number>();
    for (let step = 0; step < 20; step++, await pass(50)) places.add(views.boundsOf(await find('Name')).y);
    assert.ok(places.size <= 2, 'It should be below the edge, then at its place');
  });
};
