import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import { withEverything } from '../../e2e/support/withEverything';
import { OAT_DRINK, signIn, type Journeys } from '../playPhone';
import type { RunningApp } from '../startApp';

const PESTO = { code: '9520001300615', name: 'Green pesto, 190 g' };

/** For a screen or a sheet to arrive, and for the reader to find its heading. */
const ARRIVAL = 1500;

const heard = ({ reader }: RunningApp) => reader.stops().map(({ name }) => name);

export const screenReader: Journeys = ({ platform, test }) => {
  test('who hears the screens is told of each new one, and why a login is refused', async ({ start }) => {
    const app = start({ hasReader: true });
    const { find, press, write, pass, reader } = app;
    await find('Continue');
    await pass(ARRIVAL);
    assert.equal(reader.focus(), 'Select country');
    await press('Continue', 'BTN_LOGIN');
    await pass(ARRIVAL);
    assert.equal(reader.focus(), 'Log in');
    await press('Continue with email');
    await write('fld-username', demoUser.email);
    await write('fld-password', 'not the password');
    assert.equal(reader.said.join(), '');
    await press('btn-login');
    await pass(ARRIVAL);
    assert.equal(reader.said.join(), en['app.auth.login.error']);
  });

  test('a scanned card is read with the kinds of its rewards, and leaves for the next', async ({ startSignedIn }) => {
    const app = await startSignedIn({ hasReader: true });
    const { scan, pass, reader } = app;
    for (const { code, name } of [OAT_DRINK, PESTO]) {
      await scan(code);
      await pass(ARRIVAL);
      assert.equal(reader.focus(), name);
      const stops = heard(app);
      assert.match(stops[stops.indexOf('XP') + 1]!, /^\d+$/);
      if (platform === 'android') return;
      reader.escape();
      await pass(ARRIVAL);
      assert.ok(heard(app).includes('Drop off'));
    }
  });

  test('a figure is read with its name, a name once, and only what changes by itself', async ({ start }) => {
    const app = start({ hasReader: true });
    const { find, press, scan, pass, reader } = app;
    await press('Continue');
    await find('BTN_LOGIN');
    assert.ok(heard(app).includes('140M+, Sorted items'));
    await press('BTN_LOGIN');
    await signIn(app);
    await press('Help');
    await pass(ARRIVAL);
    assert.equal(reader.said.join(), '');
    await press('Next');
    await pass(ARRIVAL);
    const step = [en['app.scanner.demo.step2.title'], en['app.scanner.demo.step2.desc']];
    assert.equal(reader.said.splice(0).join(), step.join(', '));
    await press('close_btm_sheet');
    await pass(ARRIVAL);

    const countOf = (name: string) => heard(app).filter((each) => each === name).length;
    await scan(OAT_DRINK.code);
    await press('Report a problem');
    await pass(ARRIVAL);
    assert.equal(countOf('Why do you want to report it?'), 1);
    await press('Previous', 'scanner_button_doneScanning');
    await find('stationsThrowItems_button_continue');
    assert.equal(countOf('1 package'), 1);
    reader.said.length = 0;
    await press('stationsThrowItems_button_continue');
    await find('Donate');
    await pass(ARRIVAL);
    assert.equal(reader.focus(), en['app.recyclingSummary.screenTitle']);
    assert.equal(reader.said.join(), '');
  });

  test('who can’t swipe keeps their place in a hint, and removes a product from a shopping list', async ({
    startSignedIn,
    sandbox,
  }) => {
    withEverything(sandbox);
    const app = await startSignedIn({ hasReader: true });
    const { press, pass, reader } = app;
    await press('Home_tap');
    if (platform === 'ios') await press('Continue'); // tells what its system asks about next
    await press('Shopping list', 'Weekend');
    await pass(ARRIVAL);
    assert.equal(reader.focus(), en['app.shoppingProduct.tooltip.step1']);
    reader.moveTo('Next');
    await pass(4000);
    assert.equal(reader.focus(), 'Next');
    await press('Next', 'Next', 'Got it');
    await pass(ARRIVAL);
    reader.act('Bananas', 'remove');
    await pass(ARRIVAL);
    assert.ok(!heard(app).includes('Bananas'));
  });
};
