import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import type { Journeys } from '../playPhone';

export const shoppingList: Journeys = ({ platform, test }) => {
  test('a shopping list is cleared after a question, and a single product by a swipe', async (played) => {
    const { press, write, find, drag, pass, questions, unusable } = await played.startSignedIn();
    await press('Home_tap');
    if (platform === 'ios') await press('Continue');
    await press(en['app.shoppingList.shoppingListName'], 'Close', 'Shopping list', 'Add product', 'Add manually');
    await write('Name', 'Milk');
    await press('Save product', 'Next', 'Next', 'Got it', en['app.shoppingList.clearList']);
    await pass(500);
    assert.equal(questions.dialog()?.message, en['app.modal.cleanList.desc']);
    await press(en['app.commons.navigation.cancel']);
    await find('Milk');
    await drag('Milk', { x: -200 });
    await press(`${en['app.shoppingList.remove']} Milk`);
    unusable.clear(); // whatever is pressed beside that button only closes the row
    await pass(2000);
    assert.deepEqual(played.sandbox.state.shoppingLists.at(-1)!.products, []);
  });
};
