import assert from 'node:assert/strict';
import { SCANNER_NEW_PACKAGE_FORM } from '#/core/routes';
import { demoUser } from '#sandbox/seed/users';
import { UNKNOWN_CODE } from '#sandbox/seed/packageCatalog';
import { screenOf, type Journeys } from '../simulatedPhone';
import { insideOf } from '../tour';

const EDGE = { x: 6, y: 400 };
const ACROSS = { x: 320 };

/** Home then asks whoever has recycled before for something, once. */
const HOME_PROMPT_DELAY = 5000;

export const swipes: Journeys = ({ platform, test }) => {
  if (platform === 'ios') {
    test('a swipe from the edge leads back, also to another tab and while signing in', async ({ start }) => {
      const { press, write, drag, find, query, pass } = start();
      await press('Continue', 'BTN_LOGIN', 'Continue with email');
      await write('fld-username', demoUser.email);
      await drag({ x: 200, y: 150 }, { y: 400 });
      assert.ok(query('fld-username'), 'A swipe down should leave the form as it is');
      await drag(EDGE, ACROSS);
      await press('BTN_LOGIN', 'Continue with email');
      await write('fld-username', demoUser.email);
      await write('fld-password', demoUser.password);
      await press('btn-login');
      await find('Home_tap');
      await pass(HOME_PROMPT_DELAY);
      await press('Home_tap', 'Continue', 'Map');
      await drag({ ...EDGE, x: 30 }, ACROSS);
      assert.equal(query('dashboard'), undefined, 'Off the edge a finger moves the map');
      await drag(EDGE, ACROSS);
      await find('dashboard');
    });
  }

  test('a slider in a sheet follows the finger', async ({ startSignedIn, sandbox }) => {
    sandbox.state.packageFacts.set(UNKNOWN_CODE, { package_name: 'Jam', brand_name: 'Tuvan', material: 'glass' });
    const { scan, press, drag, find } = await startSignedIn();
    await scan(UNKNOWN_CODE);
    await press('Add size');
    await find('How big is this package?');
    await drag('Size', ACROSS);
    await press('Save');
    await find('Photograph the front of the package');
    assert.equal(sandbox.state.packageFacts.get(UNKNOWN_CODE)?.package_size, 'xl');
  });

  test('a slider on a page keeps the finger, which never moves quite straight', async ({ startSignedIn }) => {
    const app = await startSignedIn({ screen: screenOf(platform, 390, 600) });
    insideOf(app).navigation.navigate(SCANNER_NEW_PACKAGE_FORM, { code: UNKNOWN_CODE });
    await app.find('Size');
    await app.drag({ x: 200, y: 450 }, { y: -400 });
    await app.drag('Size', { ...ACROSS, y: 60 });
    assert.match(JSON.stringify((await app.find('Size')).props.accessibilityValue), /"now":5/);
  });
};
