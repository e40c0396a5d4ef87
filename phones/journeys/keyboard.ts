import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import type { ViewNode } from '../native/views';
import { screenOf, type Journeys } from '../playPhone';
import type { RunningApp } from '../startApp';

function expectAbove({ boundsOf, screen }: RunningApp['views'], view: ViewNode) {
  const { y, height } = boundsOf(view);
  assert.ok(y + height <= screen().room().height, 'The keyboard covers it');
}

export const keyboard: Journeys = ({ platform, test }) => {
  test('what saves a shopping list stands on the keyboard', async ({ startSignedIn, sandbox }) => {
    const { press, write, find, views } = await startSignedIn();
    await press('Home_tap');
    if (platform === 'ios') await press('Continue');
    await press(en['app.shoppingList.shoppingListName'], 'Close', 'Shopping list', 'Add product', 'Add manually');
    await write('Name', 'Milk');
    expectAbove(views, await find('Save product'));
    await press('Save product');
    await find('Milk');
    assert.deepEqual(
      sandbox.state.shoppingLists.at(-1)!.products.map(({ name }) => name),
      ['Milk'],
    );
  });

  test('a field stays in sight when the one above it turns out to be wrong', async ({ startSignedIn }) => {
    const { press, find, pass, views } = await startSignedIn({ screen: screenOf(platform, 320, 568) });
    await press('Rewards_tap', 'Transfer', 'Add new bank account', 'Manually enter your bank details');
    await press('AddBankAccount_textInput_AccountName');
    await pass(500); // the keyboard opens
    const next = 'AddBankAccount_textInput_AccountClearing';
    views.manager.dispatchCommand(await find(next), 'focus'); // a press would bring it into the middle first
    await find(en['app.form.error.accountNameisRequired']);
    await pass(500);
    expectAbove(views, await find(next));
  });

  test('the password is seen while it is typed, and typed on when it was wrong', async ({ start }) => {
    const {
      press,
      write,
      keyboard: keys,
      find,
      look,
      views,
      pass,
    } = start({
      version: 33,
      screen: screenOf(platform, 320, 568),
    });
    await press('Continue', 'BTN_LOGIN', 'Continue with email');
    await write('fld-username', demoUser.email);
    assert.equal(look('fld-username')?.props.returnKeyType, 'next');
    keys.pressEnter();
    assert.equal(keys.focused(), look('fld-password')?.tag);
    await pass(500);
    expectAbove(views, await find('fld-password'));
    await write('fld-password', 'wrong');
    keys.pressEnter();
    await find(en['app.auth.login.error']);
    assert.equal(keys.focused(), look('fld-password')?.tag);
  });
};
