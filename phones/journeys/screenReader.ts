import assert from 'node:assert/strict';
import { TRANSFER_COINS } from '#/core/routes';
import en from '#/i18n/catalogs/en';
import { addToBag } from '#sandbox/recycling';
import { gifts, linkTo } from '#sandbox/seed/gifts';
import { UNKNOWN_CODE } from '#sandbox/seed/packageCatalog';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { giveEverything } from '../../e2e/support/giveEverything';
import { OAT_DRINK, signIn, type Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';
import { insideOf } from '../tour';

const PESTO = { code: '9520001300615', name: 'Green pesto, 190 g' };
const CRISPS = '9520001400155';
const TOMATOES = '9520001300233';

/** For a screen or a sheet to arrive, and for the reader to find its heading. */
const ARRIVAL = 1500;

/** Ends as soon as the reader has come to this. */
async function landOn(name: string, { reader, pass }: RunningApp) {
  for (let left = 100; left && reader.focus() !== name; left--) await pass(50);
  assert.equal(reader.focus(), name);
}

const heard = ({ reader }: RunningApp) => reader.stops().map(({ name }) => name);

export const screenReader: Journeys = ({ platform, test }) => {
  test('who hears the screens is told of each new one, and why a login is refused', async ({ start }) => {
    const app = start({ hasScreenReader: true });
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
    for (const [typed, name] of [
      [demoUser.email, 'Email'],
      ['not the password', 'Password'],
    ] as const) {
      const box = heard(app).find((words) => words.includes(typed))!;
      assert.equal(box.split(name).length, 2, `"${box}" has its name, and once`);
    }
    assert.equal(reader.said.join(), '');
    await press('btn-login');
    await pass(ARRIVAL);
    assert.equal(reader.said.join(), en['app.auth.login.error']);
  });

  test('a scanned card is read with the kinds of its rewards, and leaves for the next', async ({ startSignedIn }) => {
    const app = await startSignedIn({ hasScreenReader: true });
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

  test('a scanned card tells what it brings once it is read, and a button closes it', async ({ startSignedIn }) => {
    const app = await startSignedIn({ hasScreenReader: true });
    const { scan, press, pass, reader } = app;
    for (const news of [/5 Coins$/, /^You have scanned this package today$/]) {
      await scan(OAT_DRINK.code);
      await landOn(OAT_DRINK.name, app);
      assert.equal(reader.said.join(), '', 'the way to the heading cuts off what is said before');
      await pass(ARRIVAL);
      assert.match(reader.said.splice(0).join(), news);
      assert.ok(heard(app).includes('Close'));
      await press('Close');
      await pass(ARRIVAL);
      assert.ok(heard(app).includes('Drop off'));
    }
    await press('Home_tap');
    await pass(ARRIVAL);
    // An iPhone's user is told first what the system asks about next.
    assert.equal(reader.focus(), platform === 'ios' ? en['app.trackScreen.header'] : 'Home');
  });

  test('a coupon for the till is read from its code on', async ({ startSignedIn }) => {
    const { press, find, pass, reader } = await startSignedIn({ hasScreenReader: true });
    await press('Rewards_tap', 'Coupons', 'A cinnamon bun, on the house, 60 Coins');
    await press(en['app.voucher.activate.button'], en['app.voucher.activate.confirm']);
    await find(en['app.redeem.buttons.markAsDone']);
    await pass(ARRIVAL);
    assert.match(reader.focus()!, /^Voucher code: [\d ]+$/);
  });

  test('who sends Coins is told when the recipient is found, and not before', async ({ startSignedIn, sandbox }) => {
    const app = await startSignedIn({ hasScreenReader: true });
    const { press, write, find, pass, keyboard, reader } = app;
    await press('Rewards_tap');
    insideOf(app).navigation.navigate(TRANSFER_COINS);
    await press('Recipient, Enter email address');
    await pass(ARRIVAL);
    const release = sandbox.hold({ on: 'GET /users/profile', times: 1 });
    await write('Recipient', friendUser.email);
    keyboard.pressEnter();
    await pass(ARRIVAL);
    assert.equal(reader.said.join(), '');
    release();
    await find(friendUser.email);
    await pass(ARRIVAL);
    assert.match(reader.said.join(), /^Found user/);
  });

  test('each question of a survey is read when it comes', async (simulated) => {
    const app = await simulated.startSignedIn({ hasScreenReader: true });
    await app.open({ link: 'gettobrin://notification?id=habits' });
    await app.press('Go to Survey', 'One', 'Next');
    await landOn('What do you sort at home?', app);
    await app.press('Previous');
    await landOn('How many drop-offs did you make last week?', app);
  });

  test('each card of good news says what has happened, also when it follows another', async ({
    startSignedIn,
    sandbox,
  }) => {
    const { press, find, pass, reader } = await startSignedIn({ hasScreenReader: true });
    await press('Journey_tap');
    await pass(ARRIVAL);
    const codes = [CRISPS, CRISPS, CRISPS, PESTO.code, TOMATOES];
    addToBag(
      sandbox,
      demoUser,
      codes.map((code) => ({ code })),
    );
    await find('celebration-button');
    await pass(ARRIVAL);
    assert.equal(reader.focus(), 'Challenge completed, Snack spotter');
    await press('Next');
    await pass(ARRIVAL);
    assert.equal(reader.focus(), 'Mission completed, You completed Mission 4!');
  });

  test('what a drawing or a number shows is heard in words', async ({ startSignedIn }) => {
    const app = await startSignedIn({ hasScreenReader: true });
    const { press, scan, find, pass } = app;
    const expectHeard = (...names: string[]) =>
      assert.deepEqual(
        names.filter((name) => !heard(app).includes(name)),
        [],
      );
    await scan(UNKNOWN_CODE);
    await press('Close', 'Your bag, 1', 'Edit');
    await pass(ARRIVAL);
    expectHeard('Remove Package without a name');
    assert.ok(!heard(app).join().includes(UNKNOWN_CODE));
    await press('Journey_tap', 'Levels');
    await find('Level 3');
    expectHeard('Level 2, Done', 'Level 3', 'Level 4, Locked');
    await press('Home_tap');
    if (platform === 'ios') await press('Continue');
    await pass(ARRIVAL);
    expectHeard('News, New');
  });

  test('a figure is read with its name, a name once, and only what changes by itself', async ({ start }) => {
    const app = start({ hasScreenReader: true });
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

  test('an amount is read with its unit, a finished task is told once, and so is what opens a gift', async ({
    startSignedIn,
    sandbox,
  }) => {
    const app = await startSignedIn({ hasScreenReader: true });
    const { press, open, pass, reader } = app;
    await press('Rewards_tap');
    await pass(ARRIVAL);
    assert.ok(heard(app).some((name) => /^Coins, \d+$/.test(name)));
    addToBag(sandbox, demoUser, [{ code: PESTO.code }]);
    await pass(5000); // its bar fills, then it is ticked off
    const toldOfTask = reader.said.filter((words) => words.includes('Scan a glass jar'));
    assert.equal(toldOfTask.join(), 'Scan a glass jar, 1 / 1');
    await open({ link: linkTo(gifts[0]!) });
    await landOn('Hey Demo,', app);
    assert.equal(heard(app).filter((name) => name === en['app.gift.infoTapBox']).length, 1);
  });

  test('who can’t swipe keeps their place in a hint, and removes a product from a shopping list', async ({
    startSignedIn,
    sandbox,
  }) => {
    giveEverything(sandbox);
    const app = await startSignedIn({ hasScreenReader: true });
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
