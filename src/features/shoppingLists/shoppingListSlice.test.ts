import { reduceFrom, refusedWith, stateAfter } from '#test/stateAfter';
import type { ShoppingListRecord } from '#/api/records/shoppingList';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import {
  selectCurrentShoppingListProducts,
  selectIsCreator,
  selectIsProductInShoppingList,
} from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';

const list = (_id: string, data?: object) => ({ _id, data: { name: _id, members: [], ...data } });

test('the newest list comes first', () => {
  const { shoppingList } = stateAfter(
    Actions.getAllShoppingListsSuccess({ data: [list('a'), list('b'), list('c')] }),
    Actions.addShoppingListSuccess({ data: list('d') }),
  );
  expect(shoppingList.shoppingLists.map(({ _id }) => _id)).toEqual(['d', 'c', 'b', 'a']);
});

test('without reception, every list opens that was on screen before', () => {
  const products = [{ completed: false, data: [{ _id: 'tea', data: { name: 'Tea' } }] }];
  const [a, b, empty] = [list('a', { products }), list('b', { products }), list('empty', { products: [] })];
  const opened = stateAfter(...[a, empty, b].map((one) => Actions.setShoppingList(one)));
  const current = (id: string) =>
    reduceFrom(opened, Actions.getShoppingListById({ shoppingListId: id })).shoppingList.currentShoppingList;
  expect(['a', 'b', 'empty', 'c'].map(current)).toEqual([a, b, null, null]);
});

test('without reception, a list shows what was put on it from a product card', () => {
  const tea = { _id: 'tea', data: { name: 'Tea' } };
  const state = stateAfter(
    ...[list('newest'), list('other')].map((one) => Actions.setShoppingList(one)),
    Actions.setActiveShoppingListSuccess(list('newest', { products: [tea] }) as ShoppingListRecord),
    Actions.getShoppingListById({ shoppingListId: 'newest' }),
  );
  expect(state.shoppingList.currentShoppingList?.data.products).toEqual([{ completed: false, data: [tea] }]);
});

test('a tick on its way is shown in its own list only: others may have a product of the same id', () => {
  const products = [{ completed: false, data: [{ _id: '1', data: { name: 'Tea' } }] }];
  const state = stateAfter(
    Actions.setShoppingList(list('open', { products })),
    Actions.updateProduct({ shoppingListId: 'other', productId: '1', completed: true }),
  );
  expect(selectCurrentShoppingListProducts()(state)).toEqual(products);
});

test('an invitation is put off once, and the last one leaves nothing', () => {
  let state = stateAfter(...['a', 'b', 'a'].map((id) => Actions.setPostponedInviteDetails(list(id))));
  expect(state.shoppingList.postponedInviteDetails).toEqual([list('a'), list('b')]);
  state = reduceFrom(state, Actions.deletePostponedInviteDetails('a'));
  expect(state.shoppingList.postponedInviteDetails).toEqual([list('b')]);
  state = reduceFrom(state, Actions.deletePostponedInviteDetails('b'));
  expect(state.shoppingList.postponedInviteDetails).toBeNull();
});

const failed = (error_code: string, shoppingListId?: string) =>
  Actions.addProductManuallyError(refusedWith({ error_code }), shoppingListId);
test.each([
  [[failed('other')], false],
  [[failed('shoppingList_not_owned')], true],
  [[failed('shoppingList_not_owned'), Actions.getAllShoppingLists()], false],
  [[Actions.getShoppingListById({ shoppingListId: 'a' }), failed('shoppingList_not_owned', 'a')], true],
  [[Actions.getShoppingListById({ shoppingListId: 'a' }), failed('shoppingList_not_owned', 'b')], false],
])('a lost membership is told until the lists are fetched again (%#)', (actions, isTold) => {
  expect(stateAfter(...actions).shoppingList.permissionError).toBe(isTold);
});

test.each([
  [Actions.createNewShoppingListAndAddProductSuccess(), ''],
  [Actions.createNewShoppingListAndAddProductFail(), { code: '1' }],
])('the waiting product after $type', (outcome, waiting) => {
  const state = stateAfter(
    Actions.setNewShoppingListProductCode({ code: '1' }),
    Actions.setIsAddNewShoppingListModel(true),
    Actions.createNewShoppingListAndAddProduct({ name: 'Week' }),
    outcome,
  );
  expect(state.shoppingList).toMatchObject({
    newShoppingListProductCode: waiting,
    isAddNewShoppingListModel: false,
    inProgressCreateListAddProduct: false,
  });
});

test.each([
  ['a product', '1', true],
  ['another product, while the scanner shows one of the list', '2', false],
  ['a product without a code', undefined, false],
])('whether %s is in the active list', (_name, code, isIn) => {
  const products = [{ data: { name: 'Typed by hand' } }, { data: { code: '1' } }];
  const state = stateAfter(
    Actions.setActiveShoppingListSuccess(list('a', { products }) as ShoppingListRecord),
    ScannerActions2.setGoToData({ scanData: [{ code: '1' }] }),
  );
  expect(selectIsProductInShoppingList()(state, { code })).toBe(isIn);
});

test.each([
  ['ada@example.com', ['ada@example.com'], true],
  ['Ada@Example.com', ['ada@example.com'], true],
  ['ada@example.com', ['bo@example.com', 'ada@example.com'], false],
  [undefined, [undefined], false],
])('whether %s has created a list with the creators %j', (email, creators, isCreator) => {
  const members = [{ email }, ...creators.map((one) => ({ email: one, creator: true }))];
  const state = stateAfter(Actions.setShoppingList(list('a', { members })));
  expect(selectIsCreator()({ ...state, user: { ...state.user, email: email as string } })).toBe(isCreator);
});
