import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { UNKNOWN_CODE } from '#sandbox/seed/packageCatalog';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { screenOf, signInFirst, type Journeys } from '../simulatedPhone';
import { expectInSight } from './expectInSight';

export const keyboard: Journeys = ({ platform, test }) => {
  test('what saves a shopping list stands on the keyboard', async ({ startSignedIn, sandbox }) => {
    const app = await startSignedIn();
    const { press, write, find } = app;
    await press('Home_tap');
    if (platform === 'ios') await press('Continue');
    await press(en['app.shoppingList.shoppingListName'], 'Close', 'Shopping list', 'Add product', 'Add manually');
    await write('Name', 'Milk');
    await expectInSight(app, 'Save product');
    await press('Save product');
    await find('Milk');
    assert.deepEqual(
      sandbox.state.shoppingLists.at(-1)!.products.map(({ name }) => name),
      ['Milk'],
    );
  });

  test('a field stays in sight when the one above it turns out to be wrong', async ({ startSignedIn }) => {
    const app = await startSignedIn({ screen: screenOf(platform, 320, 568) });
    const { press, find, pass, views } = app;
    await press('Rewards_tap', 'Transfer', 'Add new bank account', 'Manually enter your bank details');
    await press('AddBankAccount_textInput_AccountName');
    await pass(500); // the keyboard opens
    const next = 'AddBankAccount_textInput_AccountClearing';
    views.manager.dispatchCommand(await find(next), 'focus'); // a press would bring it into the middle first
    await find(en['app.form.error.accountNameisRequired']);
    await expectInSight(app, next);
  });

  test('an amount is seen while it is typed, also in half a screen', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    const { press, window } = app;
    await press('Rewards_tap', 'Transfer', 'Withdraw to this account');
    window.resize({ width: 390, height: 420, display: { width: 390, height: 844 } });
    await press('Transfer_amount');
    await expectInSight(app, 'Transfer_amount');
  });

  test('the password is seen while it is typed, and then why it was refused', async ({ start }) => {
    const app = start({ version: 33, screen: screenOf(platform, 320, 568) });
    const { press, write, keyboard: keys, network, query } = app;
    await press('Continue', 'BTN_LOGIN', 'Continue with email');
    await write('fld-username', demoUser.email);
    assert.equal(query('fld-username')?.props.returnKeyType, 'next');
    keys.pressEnter();
    assert.equal(keys.focused(), query('fld-password')?.tag);
    await expectInSight(app, 'fld-password');
    await write('fld-password', 'wrong');
    keys.pressEnter();
    await expectInSight(app, en['app.auth.login.error']);
    assert.equal(keys.focused(), undefined);

    network.turn({ isOff: true });
    await write('fld-password', demoUser.password);
    keys.pressEnter();
    await expectInSight(app, en['app.app.check.internetConnection']);
  });

  test('an address that is taken is told in sight', async ({ start }) => {
    const app = start({ screen: screenOf(platform, 320, 568) });
    const { press, write, keyboard: keys } = app;
    await press('Continue', 'onboarding_btn_register', 'Continue with email');
    await write('onboarding_register_fld_username', demoUser.email);
    await write('onboarding_register_fld_password', 'secret1');
    keys.pressEnter();
    await expectInSight(app, 'Email address is already in use.');
  });

  test('a press beside a sheet that is written in closes the keyboard only', async ({ startSignedIn }) => {
    const { scan, press, write, tap, keyboard: keys, find, query, pass } = await startSignedIn();
    async function pressBeside() {
      await tap({ x: 20, y: 100 });
      await pass(1000);
    }
    await scan(UNKNOWN_CODE);
    await press('Add name');
    await write('Name', 'Jam');
    await pressBeside();
    assert.equal(keys.focused(), undefined);
    assert.equal((await find('Name')).props.text, 'Jam');
    await pressBeside();
    assert.equal(query('Name'), undefined);
  });

  test('a deleted digit of a code is typed anew where it stood', async ({ start }) => {
    const app = start();
    const { open, press, find, pass, query, tap, views, keyboard: keys } = app;
    const box = (position: number) => `Digit ${position} of 4`;
    const code = () => [1, 2, 3, 4].map((position) => query(box(position))?.props.text || '_').join('');
    async function type(...typed: string[]) {
      for (const key of typed) {
        keys.pressKey(key);
        await pass(50);
      }
      return code();
    }
    await signInFirst(app, friendUser);
    await open({ link: 'gettobrin://settings' });
    await press('Email', 'button-verify', 'Enter code manually');
    await find(box(1));
    await pass(500);
    assert.equal(await type(...'1239', 'Backspace'), '123_');
    assert.equal(keys.focused(), query(box(3))?.tag);
    assert.equal(await type('3'), '1233');
    assert.equal(await type('Backspace', 'Backspace', 'Backspace'), '1___');
    assert.equal(await type(...'678'), '1678');

    await press(box(3), box(3)); // the second press puts the cursor beside the digit
    await type('7');
    assert.equal(keys.focused(), query(box(4))?.tag, 'The same digit should do, too');
    await press(box(3));
    const { x, y, height } = views.boundsOf(query(box(3))!);
    await tap({ x: x + 5, y: y + height / 2 });
    assert.equal(await type('Backspace'), '16_8');
    await press(box(1), box(2)); // who presses a box means that one
    assert.equal(await type(...'23'), '1238');
  });
};
