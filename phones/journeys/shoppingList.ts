import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { weekend } from '#sandbox/seed/shoppingLists';
import { demoUser } from '#sandbox/seed/users';
import type { Journeys } from '../simulatedPhone';

export const shoppingList: Journeys = ({ platform, test }) => {
  test('a shopping list is cleared after a question, and a single product by a swipe', async (simulated) => {
    const { press, write, drag, pass, dialogs, unusable } = await simulated.startSignedIn();
    await press('Home_tap');
    if (platform === 'ios') await press('Continue');
    await press(en['app.shoppingList.shoppingListName'], 'Close', 'Shopping list', 'Add product', 'Add manually');
    await write('Name', 'Milk');
    await press('Save product', 'Next', 'Next', 'Got it', en['app.shoppingList.clearList']);
    await pass(500);
    assert.equal(dialogs.inFront()?.message, en['app.modal.cleanList.desc']);
    await press(en['app.commons.navigation.cancel'], 'Add product', 'Add manually');
    await write('Name', 'Eggs');
    await press('Save product', 'Cancel');
    await drag('Milk', { x: -200 });
    await press(`${en['app.shoppingList.remove']} Milk`);
    unusable.clear(); // whatever is pressed beside that button only closes the row
    await pass(2000);
    const { products } = simulated.sandbox.state.shoppingLists.at(-1)!;
    assert.deepEqual(
      products.map(({ name }) => name),
      ['Eggs'],
    );
  });

  test('the first list’s hint is beside it again for who comes back from the list', async (simulated) => {
    const { press, pass, find, views } = await simulated.startSignedIn();
    await press('Home_tap');
    if (platform === 'ios') await press('Continue');
    await press(en['app.shoppingList.shoppingListName']);
    await pass(2000);
    const { x } = views.boundsOf(await find('Close'));
    await press('Shopping list');
    await pass(2000);
    await press('Previous');
    await pass(2000);
    assert.equal(views.boundsOf(await find('Close')).x, x);
  });

  test('a product’s amount is typed where it stands', async ({ startSignedIn, sandbox }) => {
    const { products, members } = sandbox.state.shoppingLists.find(({ id }) => id === weekend.id)!;
    members.push(demoUser.id);
    products.splice(0, products.length, { id: 'tea', name: 'Tea', amount: 1, completed: false });
    const { open, press, find, tap, write, views, pass, unusable } = await startSignedIn();
    await open({ link: 'gettobrin://shopping-lists-view' });
    await press('Weekend', 'Next', 'Next', 'Got it');
    await pass(2000);
    const { x, y } = views.boundsOf(await find(en['app.shoppingProduct.quantity']));
    await tap({ x: x + 10, y: y + 10 }); // the row takes it, and hands the focus on
    await write(en['app.shoppingProduct.quantity'], '3');
    await press('Save');
    unusable.clear(); // the row takes what is pressed beside the box
    await pass(2000);
    assert.equal(products[0]!.amount, 3);
  });

  test('quick ticks in a shop without reception hit what was meant, and arrive later', async (simulated) => {
    const { products, members } = simulated.sandbox.state.shoppingLists.find(({ id }) => id === weekend.id)!;
    members.push(demoUser.id);
    const names = ['Milk', 'Eggs', 'Tea', 'Jam'];
    products.splice(0, products.length, ...names.map((name) => ({ id: name, name, amount: 1, completed: false })));
    const { open, press, pass, tap, find, views, network } = await simulated.startSignedIn();
    await open({ link: 'gettobrin://shopping-lists-view' });
    await press('Weekend', 'Next', 'Next', 'Got it');
    await pass(2000);
    network.turn({ isOff: true });
    await pass(1000);
    // The eyes choose before the finger moves.
    const boxOf = (name: string) =>
      views.all().find(({ props }) => props.accessibilityRole === 'checkbox' && props.accessibilityLabel === name)!;
    const places = ['Jam', 'Tea'].map((name) => views.boundsOf(boxOf(name)));
    for (const { x, y } of places) await tap({ x: x + 10, y: y + 10 });
    const heading = await find(en['app.shoppingList.completed'].replace('{amount}', '2'));
    assert.ok(views.boundsOf(heading).y > views.boundsOf(await find('Milk')).y);
    network.turn({});
    await pass(5000);
    const ticked = products.filter(({ completed }) => completed).map(({ name }) => name);
    assert.deepEqual(ticked, ['Tea', 'Jam']);
  });
};
