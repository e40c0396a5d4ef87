import type { Action } from '@reduxjs/toolkit';
import { readRefusal } from '#/api/rest/readRefusal';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { lostAnswerWatchers } from '#/api/lostAnswers/outcome/lostAnswerWatchers';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { sleep } from '#/core/time/sleep';
import type { Watcher } from '#/core/workflow/watch';
import { UserActions } from '#/core/user/userSlice';
import { issueToken } from '#sandbox/auth';
import { weekend } from '#sandbox/seed/shoppingLists';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { selectCurrentShoppingListProducts } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import { shoppingListWatchers } from './shoppingListWatchers';

jest.mock('#/core/navigation/navigationService');

const IN_WEEKEND = { shoppingListId: weekend.id };
const OAT_DRINK = { code: '9520001100215', name: 'Oat drink' };
const CIDER = '9520001200489';

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
let sent: string[];
let fetched = 0;

const { fetch } = globalThis;
globalThis.fetch = (address, options) => {
  if (options?.method === 'GET') fetched++;
  else sent.push(String(options?.method));
  return fetch(address, options);
};

const startApp = (more: Watcher[] = []) =>
  makeStore({ watchers: [...shoppingListWatchers(), ...lostAnswerWatchers(), ...more] });

const slice = () => app.getState().shoppingList;
const groups = () =>
  selectCurrentShoppingListProducts()(app.getState())?.map(({ data }) => data.map(({ data }) => data.name));

const open = (shoppingListId = weekend.id) => app.succeeds(Actions.getShoppingListById, { shoppingListId });
const press = (product: object) => app.succeeds(Actions.handleShoppingCartButtonPressInProductCard, product);
const addNewerList = () => sandbox.state.shoppingLists.push({ ...weekend, id: 'newer', name: 'Newer', products: [] });

beforeEach(() => {
  sent = [];
  app = startApp();
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  updateAPIHeaders({ authorization: issueToken(sandbox.state, friendUser) });
  app.dispatch(UserActions.loginSuccess({ id: friendUser.id }));
});

// A change that waits for its answer would reach a later test.
afterEach(() => app.end());

describe('the open list', () => {
  test('is held in groups, and every one of several quick changes reaches it', async () => {
    await open();
    expect(groups()).toEqual([['Bananas', 'Crushed tomatoes, 400 g'], ['Orange juice, 1 l']]);
    const update = (productId: string, name: string, completed: boolean) =>
      app.succeeds(Actions.updateProduct, { ...IN_WEEKEND, productId, name, amount: 2, completed });
    await Promise.all([update('weekend-bananas', 'Pears', true), update('weekend-tomatoes', 'Beans', false)]);
    expect(groups()).toEqual([['Beans'], ['Pears', 'Orange juice, 1 l']]);
    await Promise.all(
      weekend.products.map(({ id }) => app.succeeds(Actions.deleteProduct, { ...IN_WEEKEND, productId: id })),
    );
    expect(groups()).toEqual([]);
  });

  test('ends as the user left it, though the first of two changes is slow', async () => {
    await open();
    sandbox.steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', times: 1, delay: 200 });
    const update = (completed: boolean) =>
      app.succeeds(Actions.updateProduct, {
        ...IN_WEEKEND,
        productId: 'weekend-bananas',
        name: 'Bananas',
        amount: 9,
        completed,
      });
    expect(await Promise.all([update(false), update(true)])).toEqual([true, true]);
    expect(groups()?.at(-1)).toContain('Bananas');
    const { products } = sandbox.state.shoppingLists.find(({ id }) => id === weekend.id)!;
    expect(products.find(({ id }) => id === 'weekend-bananas')).toMatchObject({ completed: true });
  });

  describe('in a shop with poor reception', () => {
    const tick = (completed = true) =>
      app.succeeds(Actions.updateProduct, {
        ...IN_WEEKEND,
        productId: 'weekend-bananas',
        moment: Date.now(),
        completed,
      });
    const isTicked = () => sandbox.state.shoppingLists[0]!.products.find(({ name }) => name === 'Bananas')!.completed;
    const ticked = [['Crushed tomatoes, 400 g'], ['Bananas', 'Orange juice, 1 l']];

    test('shows a tick at once, and sends it when there is a network', async () => {
      await open();
      app.dispatch(AppActions.setIsOffline());
      const done = tick();
      expect([groups(), isTicked()]).toEqual([ticked, false]);
      app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
      expect([await done, isTicked()]).toEqual([true, true]);
    });

    test('keeps a tick whose answer comes once another list is open', async () => {
      addNewerList();
      await open();
      sandbox.steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', times: 1, delay: 100 });
      const done = tick();
      await open('newer');
      await done;
      app.dispatch<Action>(Actions.getShoppingListById(IN_WEEKEND));
      expect(groups()).toEqual(ticked);
    });

    test('shows a tick that is still on its way when another list was open meanwhile', async () => {
      addNewerList();
      await open();
      sandbox.steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', times: 1, delay: 300 });
      const done = tick();
      app.dispatch<Action>(Actions.getShoppingListById({ shoppingListId: 'newer' }));
      app.dispatch<Action>(Actions.getShoppingListById(IN_WEEKEND));
      expect([groups(), slice().waitingUpdates.length]).toEqual([ticked, 1]);
      await done;
    });

    test('waits for a list that was empty', async () => {
      addNewerList();
      await open('newer');
      await open();
      app.dispatch<Action>(Actions.getShoppingListById({ shoppingListId: 'newer' }));
      expect(slice().currentShoppingList).toBe(null);
    });

    test('tells when somebody has deleted what was ticked', async () => {
      await open();
      sandbox.steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', times: 1, drop: true });
      const update = { ...IN_WEEKEND, productId: 'weekend-bananas', completed: true };
      const answer = app.ask(Actions.updateProduct, update).catch((refusal) => readRefusal(refusal).code);
      await until(() => sent.length > 0);
      sandbox.state.shoppingLists[0]!.products.pop();
      await open();
      expect(await answer).toBe('shoppingList_product_not_found');
    });

    test('sends a tick again whose answer got lost', async () => {
      await open();
      sandbox.steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', times: 1, drop: true });
      expect([await tick(), isTicked(), groups()]).toEqual([true, true, ticked]);
    });

    test('shows the last change of a product, also in a list that is fetched meanwhile', async () => {
      await open();
      app.dispatch(AppActions.setIsOffline());
      void tick();
      void tick(false);
      await sleep(1100); // by then the first has been tried again
      expect(groups()).toEqual([['Bananas', 'Crushed tomatoes, 400 g'], ['Orange juice, 1 l']]);

      sandbox.steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', drop: true });
      void tick();
      app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
      await open();
      expect([groups(), isTicked()]).toEqual([ticked, false]);
    });

    test('moves a ticked row once, and back to its place when the tick is taken back', async () => {
      await open();
      const before = groups();
      const change = (productId: string, completed: boolean) =>
        app.succeeds(Actions.updateProduct, { ...IN_WEEKEND, productId, completed });
      const ticks = [change('weekend-bananas', true), change('weekend-tomatoes', true)];
      const shown = groups();
      expect(shown).toEqual([[], ['Bananas', 'Crushed tomatoes, 400 g', 'Orange juice, 1 l']]);
      await Promise.all(ticks);
      expect(groups()).toEqual(shown);
      await open();
      expect(groups()).toEqual(shown?.slice(1));

      const takenBack = [change('weekend-bananas', false), change('weekend-tomatoes', false)];
      expect(groups()).toEqual(before);
      await Promise.all(takenBack);
      expect(groups()).toEqual(before);
    });

    test.each([
      ['is sent at the next start', 0, true, true],
      ['is sent days later, too', 25, false, true],
      ['and is a day old, is let go in a shared list', 25, true, false],
    ])('a tick that the app was ended with %s', async (_what, hours, isShared, isSent) => {
      const moment = Date.now() - hours * 60 * 60 * 1000;
      const update = { ...IN_WEEKEND, productId: 'weekend-bananas', moment, isShared, completed: true };
      await open();
      app.dispatch(AppActions.setIsOffline());
      app.dispatch<Action>(Actions.updateProduct(update));
      const saved = slice().waitingUpdates;
      expect(saved).toEqual([update]);
      app.end();
      app = startApp();
      app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
      app.dispatch(Actions.setWaitingUpdates(JSON.parse(JSON.stringify(saved)) as typeof saved));
      app.dispatch(TokenActions.setAuthTokenSuccess());
      await until(() => !slice().waitingUpdates.length);
      expect(isTicked()).toBe(isSent);
    });

    test('takes a tick back that the service refuses', async () => {
      await open();
      const before = groups();
      app.dispatch(AppActions.setIsOffline());
      const done = tick();
      sandbox.steer.disturb({ on: 'PATCH /shoppingList/:id/product/:product', times: 1, status: 500 });
      app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
      expect([await done, isTicked(), groups()]).toEqual([false, false, before]);
    });
  });

  describe('with others on it', () => {
    const list = () => sandbox.state.shoppingLists.find(({ id }) => id === weekend.id)!;
    const names = () => list().products.map(({ name }) => name);
    const passTime = (ms: number) => void jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);

    beforeEach(async () => {
      list().members.push(demoUser.id);
      await open();
    });
    afterEach(() => void jest.restoreAllMocks());

    test.each([
      ['a tick', { completed: true }, { name: 'Green bananas', amount: 9, completed: true }],
      ['a new amount', { amount: 7 }, { name: 'Green bananas', amount: 7, completed: false }],
    ])('%s leaves alone what they have changed', async (_what, change, outcome) => {
      const product = list().products.find(({ id }) => id === 'weekend-bananas')!;
      Object.assign(product, { name: 'Green bananas', amount: 9 });
      passTime(3000);
      const update = { ...IN_WEEKEND, productId: product.id, ...change };
      expect(await app.succeeds(Actions.updateProduct, update)).toBe(true);
      expect(product).toMatchObject(outcome);
      expect(groups()?.flat()).toContain('Green bananas');
    });

    test('only what the user has seen is cleared away', async () => {
      const seen = weekend.products.map(({ id }) => id);
      list().products.push({ id: 'tea', name: 'Tea', amount: 1, completed: false });
      await app.succeeds(Actions.cleanShoppingList, { ...IN_WEEKEND, seen });
      expect(names()).toEqual(['Tea']);
      await app.succeeds(Actions.cleanShoppingList, { ...IN_WEEKEND, seen: ['tea'] });
      expect(names()).toEqual([]);
      expect(sent).toEqual(['DELETE', 'DELETE', 'DELETE', 'PATCH']);
    });

    test('a long list isn’t fetched again after each product that is cleared away', async () => {
      app.end();
      app = startApp(refetchWatchers());
      app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
      const long = Array.from({ length: 20 }, (_, index) => ({ ...weekend.products[0]!, id: `${index}` }));
      list().products.push(...long);
      await Promise.all([open(), app.succeeds(Actions.getAllShoppingLists, undefined)]);
      fetched = 0;
      await app.succeeds(Actions.cleanShoppingList, { ...IN_WEEKEND, seen: long.map(({ id }) => id) });
      await until(() => slice().shoppingLists[0]?.data.count_products === 3 && groups()?.flat().length === 3);
      expect(fetched).toBeLessThan(10);
    });
  });

  const tick = { ...IN_WEEKEND, productId: 'weekend-bananas', completed: true };
  test.each([
    ['opened', open],
    ['ticked', () => app.succeeds(Actions.updateProduct, tick)],
    ['cleared', () => app.succeeds(Actions.cleanShoppingList, { ...IN_WEEKEND, seen: ['weekend-bananas'] })],
  ])('that is lost is told as such when it is %s', async (_what, use) => {
    app.end();
    app = startApp(refetchWatchers());
    app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    await open();
    sandbox.state.shoppingLists.shift();
    expect(await use()).toBe(false);
    await until(() => slice().permissionError);
  });

  test.each([
    ['tick', Actions.updateProduct],
    ['deletion', Actions.deleteProduct],
  ])('is not taken for lost when another one is, whose %s was slow', async (_what, part) => {
    addNewerList();
    await open('newer');
    sandbox.state.shoppingLists.shift();
    expect(await app.succeeds(part, tick)).toBe(false);
    expect(slice().permissionError).toBe(false);
  });

  test('is not taken for the active one, which arrives with it', async () => {
    addNewerList();
    await Promise.all([open(), app.succeeds(Actions.setActiveShoppingList, undefined)]);
    expect([slice().currentShoppingList?._id, slice().activeShoppingList?._id]).toEqual([weekend.id, 'newer']);
  });

  test('is left alone by late answers about the one before', async () => {
    addNewerList();
    await open();
    const late = [
      app.succeeds(Actions.updateShoppingList, { ...IN_WEEKEND, name: 'Renamed' }),
      app.succeeds(Actions.addProductManually, { ...IN_WEEKEND, products: [{ name: 'Tea', amount: 1 }] }),
    ];
    sandbox.steer.disturb({ on: 'GET /shoppingList/:id', delay: 100 });
    expect(await Promise.all([...late, open('newer')])).toEqual([true, true, true]);
    expect(slice().currentShoppingList?.data).toMatchObject({ name: 'Newer', products: [] });
  });

  test('takes along no refusal of the one before', async () => {
    addNewerList();
    await open();
    sandbox.state.shoppingLists.shift();
    await app.succeeds(Actions.deleteProduct, { ...IN_WEEKEND, productId: 'weekend-juice' });
    expect(slice().permissionError).toBe(true);
    await open('newer');
    expect(slice().permissionError).toBe(false);
  });

  test('keeps its row of the overview up to date', async () => {
    await Promise.all([open(), app.succeeds(Actions.getAllShoppingLists, undefined)]);
    await app.succeeds(Actions.deleteProduct, { ...IN_WEEKEND, productId: 'weekend-juice' });
    expect(slice().shoppingLists[0]?.data.count_products).toBe(2);
  });
});

test.each([
  ['POST /shoppingList', () => app.succeeds(Actions.addShoppingList, { name: 'Party' })],
  ['GET /shoppingList', () => app.succeeds(Actions.getAllShoppingLists, undefined)],
  ['GET /scans', () => app.succeeds(Actions.scanHistory, { page: 1, limit: 20 })],
  [
    'POST /shoppingList/:id/product/history',
    () => app.succeeds(Actions.addProductFromHistory, { ...IN_WEEKEND, products: [] }),
  ],
])('%s fails when it is answered with status 200 and no success', async (on, request) => {
  sandbox.steer.disturb({ on, status: 200, afterwards: true });
  expect(await request()).toBe(false);
  expect(slice()).toMatchObject({ shoppingLists: [], inProgress: false });
});

test.each([
  ['is there all the same', true],
  ['is not there, and can be made again', false],
])('a new list whose answer got lost %s', async (_what, afterwards) => {
  sandbox.steer.disturb({ on: 'POST /shoppingList', times: 1, drop: true, afterwards });
  expect(await app.succeeds(Actions.addShoppingList, { name: 'Picnic' })).toBe(afterwards);
  if (!afterwards) await app.succeeds(Actions.addShoppingList, { name: 'Picnic' });
  expect(slice().shoppingLists).toMatchObject([{ data: { name: 'Picnic' } }]);
  expect(sandbox.state.shoppingLists.filter(({ name }) => name === 'Picnic')).toHaveLength(1);
});

test('a product whose answer got lost is on the list, once, and can be added again', async () => {
  const teas = () => sandbox.state.shoppingLists[0]!.products.filter(({ name }) => name === 'Tea').length;
  const add = () => app.succeeds(Actions.addProductManually, { ...IN_WEEKEND, products: [{ name: 'Tea', amount: 1 }] });
  await open();
  sandbox.steer.disturb({ on: 'POST /shoppingList/:id/product/manually', times: 1, drop: true });
  expect([await add(), teas()]).toEqual([false, 0]);
  sandbox.steer.disturb({ on: 'POST /shoppingList/:id/product/manually', times: 1, drop: true, afterwards: true });
  expect([await add(), teas()]).toEqual([true, 1]);
  expect([await add(), teas()]).toEqual([true, 2]);
});

test.each([
  ['left', Actions.leaveShoppingList, 'DELETE /shoppingList/:id/members/leave', demoUser],
  ['deleted', Actions.deleteShoppingList, 'DELETE /shoppingList/:id', friendUser],
])('a list is %s also when the answer gets lost, and only if it is', async (_what, part, on, owner) => {
  Object.assign(sandbox.state.shoppingLists[0]!, { owner: owner.id, members: [demoUser.id, friendUser.id] });
  sandbox.steer.disturb({ on, times: 1, drop: true });
  expect(await app.succeeds(part, IN_WEEKEND)).toBe(false);
  sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
  expect(await app.succeeds(part, IN_WEEKEND)).toBe(true);
});

test.each([
  ['deleted', Actions.deleteShoppingList],
  ['renamed', Actions.updateShoppingList],
])('a list that came in spite of a lost answer, and was %s, can be made anew', async (_what, part) => {
  const made = () => sandbox.state.shoppingLists.filter(({ name }) => name === 'Picnic');
  const make = () => app.succeeds(Actions.addShoppingList, { name: 'Picnic' });
  sandbox.steer.disturb({ on: 'POST /shoppingList', times: 1, drop: true, afterwards: true });
  sandbox.steer.disturb({ on: 'GET /shoppingList', status: 500 });
  expect(await make()).toBe(false);
  await app.succeeds(part, { shoppingListId: made()[0]!.id, name: 'Excursion' });
  expect([await make(), made().length]).toEqual([true, 1]);
});

describe('the list button of a card', () => {
  test('adds once for two quick presses, and then removes', async () => {
    await Promise.all([press(OAT_DRINK), press(OAT_DRINK)]);
    expect(slice().addRemoveProductToast).toMatchObject({ isAdd: true, shoppingListName: 'Weekend' });
    await press({ ...OAT_DRINK, name: '-' });
    expect(slice().addRemoveProductToast).toMatchObject({ isAdd: false, productName: OAT_DRINK.code });
    expect(sent).toEqual(['POST', 'DELETE']);
    expect(slice().inProgress).toBe(false);
  });

  test('takes nothing off a list that it had not seen', async () => {
    const juice = { code: weekend.products[0]!.code, name: 'Juice' };
    expect(await press(juice)).toBe(true);
    expect(sent).toEqual([]);
    expect(slice()).toMatchObject({ addRemoveProductToast: { isAdd: true }, inProgress: false });
    await press(juice);
    expect(sent).toEqual(['DELETE']);
  });

  test('sends nothing for a product without a code', async () => {
    expect(await press({ name: 'Bottle' })).toBe(false);
    expect(sent).toEqual([]);
    expect(slice().inProgress).toBe(false);
  });

  test('tells of a lost connection, and ends its wait', async () => {
    sandbox.steer.disturb({ drop: true });
    expect(await press(OAT_DRINK)).toBe(false);
    expect(selectShowCheckNetworkPopup()(app.getState())).toBe(true);
    expect(slice().inProgress).toBe(false);
  });

  test('offers a first list, which gets the product also when the offer is closed meanwhile', async () => {
    sandbox.state.shoppingLists = [];
    await press(OAT_DRINK);
    expect(slice().isAddNewShoppingListModel).toBe(true);
    const created = app.succeeds(Actions.createNewShoppingListAndAddProduct, { name: 'First' });
    app.dispatch(Actions.setNewShoppingListProductCode(null));
    await created;
    expect(sandbox.state.shoppingLists).toMatchObject([{ name: 'First', products: [{ code: OAT_DRINK.code }] }]);
  });
});

test.each([
  [OAT_DRINK.code, 4],
  [CIDER, 3],
])('a scan of %s for a user of unknown age leaves %i products', async (code, count) => {
  expect(await app.succeeds(Actions.scanShoppingList, { ...IN_WEEKEND, data: { code } })).toBe(true);
  expect(sandbox.state.shoppingLists[0]?.products).toHaveLength(count);
});

test('an open invitation is put off when another one is opened', async () => {
  const { state } = sandbox;
  const { id: owner } = demoUser;
  for (const id of ['first', 'second']) {
    state.shoppingLists.push({ ...weekend, id, owner, members: [owner] });
    state.invitations.push({ kind: 'shoppingList', targetId: id, code: id, openedBy: [] });
    await app.succeeds(Actions.getInviteDetails, { invite_code: id });
  }
  expect(slice()).toMatchObject({
    postponedInviteDetails: [{ _id: 'first' }],
    shoppingListInviteDetails: { _id: 'second' },
  });
});

test('the user’s own invitation reads as expired', async () => {
  await app.succeeds(Actions.getInviteDetails, { invite_code: 'WEEKEND' });
  expect(slice()).toMatchObject({ isVisibleErrorInvitingPopup: true, shoppingListInviteDetails: { error: true } });
});
