import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { newScan } from '#sandbox/scan';
import { weekend } from '#sandbox/seed/shoppingLists';
import { demoUser } from '#sandbox/seed/users';
import { OAT_DRINK, type Journeys, type SimulatedPhone } from '../simulatedPhone';

const LISTS = 'gettobrin://shopping-lists-view';
const PAUSE = 10 * 60_000;
const DAY = 24 * 60 * 60_000;
const TOMATOES = 'Crushed tomatoes, 400 g';

function joinList({ state }: SimulatedPhone['sandbox']) {
  const list = state.shoppingLists.find(({ id }) => id === weekend.id)!;
  list.members.push(demoUser.id);
  return list;
}

async function openEmptyList({ sandbox, startSignedIn }: SimulatedPhone) {
  joinList(sandbox).products = [];
  const app = await startSignedIn();
  await app.open({ link: LISTS });
  await app.press('Weekend');
  return {
    ...app,
    /** Types a product, whose answer hangs. */
    async add(product: string) {
      await app.press(en['app.shoppingList.addProduct'], en['app.shoppingModal.add.manually']);
      await app.write('Name', product);
      app.network.turn({ hangs: /shoppingList/ });
      await app.press(en['app.shoppingList.saveProduct']);
      await app.pass(1000);
    },
  };
}

export const otherPhones: Journeys = ({ test }) => {
  test('what others do to a shared list stays, though the phone was locked meanwhile', async (simulated) => {
    const list = joinList(simulated.sandbox);
    const add = (name: string) => list.products.push({ id: name, name, amount: 1, completed: false });
    const { open, press, find, pass, putAway, views, tap } = await simulated.startSignedIn();
    async function tick(product: string) {
      const isIt = ({ accessibilityRole, accessibilityLabel }: Record<string, unknown>) =>
        accessibilityRole === 'checkbox' && accessibilityLabel === product;
      const { x, y } = views.boundsOf(views.all().find(({ props }) => isIt(props))!);
      await tap({ x: x + 10, y: y + 10 });
    }
    await open({ link: LISTS });
    await press('Weekend', 'Next', 'Next', en['app.commons.navigation.text.gotIt']);
    await find(TOMATOES);
    await putAway();
    await pass(PAUSE);

    const tomatoes = list.products.find(({ name }) => name === TOMATOES)!;
    add('Tea');
    await open();
    await find('Tea');
    await pass(PAUSE);
    tomatoes.amount = 5;
    await tick(TOMATOES);
    await pass(1000);
    assert.deepEqual([tomatoes.amount, tomatoes.completed], [5, true]);

    add('Milk');
    await press(en['app.shoppingList.clearList'], en['app.commons.navigation.cleanList']);
    await find('Milk');
    await pass(1000);
    assert.deepEqual(
      list.products.map(({ name }) => name),
      ['Milk'],
    );
  });

  test('an empty list doesn’t say so while its first product is on its way', async (simulated) => {
    const { add, find, query, network } = await openEmptyList(simulated);
    await find(en['app.shoppingList.NoProductsAdded']);
    await add('Tea');
    assert.equal(query(en['app.shoppingList.NoProductsAdded']), undefined);
    network.turn({});
    await find('Tea');
  });

  test('a typed product that doesn’t reach its list is named to who has left that', async (simulated) => {
    simulated.sandbox.steer.disturb({ on: 'POST /shoppingList/:id/product/manually', status: 500 });
    const { add, press, find, pass, network } = await openEmptyList(simulated);
    await add('Tea');
    await press('Previous');
    await pass(1000);
    network.turn({});
    await find('Tea');
    await find(en['app.scanner.addPackage.error.notSent']);
  });

  test('the code of an invitation stays on the screen after it was shared', async ({ startSignedIn, sandbox }) => {
    const own = { id: 'own', name: 'Party', owner: demoUser.id, members: [demoUser.id] };
    sandbox.state.shoppingLists.push({ ...weekend, ...own });
    const { open, press, find, query, pass, putAway, network } = await startSignedIn();
    const code = en['app.inviteFriendsQR.code'];
    await open({ link: LISTS });
    await press('Party');
    await press('Next', 'Next', en['app.commons.navigation.text.gotIt'], en['app.shoppingListInvite.title']);
    await find(code);
    await pass(1000);
    network.turn({ hangs: /share/ });
    await putAway();
    await open();
    await pass(1000);
    assert.ok(query(code));
  });

  test('a package just scanned is of today, also where the phone’s clock is a day ahead', async ({ startSignedIn }) => {
    const { scan, find, query, press } = await startSignedIn({ date: Date.now() + DAY });
    await scan(OAT_DRINK.code);
    await find(OAT_DRINK.name);
    await press('Your bag, 1');
    await find(en['app.missionTab.historyList.expireToday']);
    assert.equal(query(en['app.missionTab.historyList.expireYesterday']), undefined);
  });

  test('who comes back in the morning sees what was scanned meanwhile, and has all fetched once', async (simulated) => {
    const { find, pass, putAway, open, clock, requests } = await simulated.startSignedIn();
    await find('Your bag, 0');
    await pass(PAUSE);
    await putAway();
    clock.shift(DAY / 2);
    const { packages, scans } = simulated.sandbox.state;
    const product = packages.find(({ code }) => code === OAT_DRINK.code)!;
    scans.push(newScan({ owner: demoUser.id, code: product.code, product }));
    requests.length = 0;
    await open();
    await find('Your bag, 1');
    await pass(PAUSE);
    const timesOf = (path: string) => requests.filter((request) => request === `GET /api/${path}`).length;
    assert.deepEqual(['apps/info', 'brands', 'vouchers', 'group'].map(timesOf), [1, 1, 1, 1]);
  });

  test('what another phone has scanned can be dropped off here', async ({ startSignedIn, sandbox }) => {
    const { find, press, pass, putAway, open } = await startSignedIn();
    const product = sandbox.state.packages.find(({ code }) => code === OAT_DRINK.code)!;
    const scanElsewhere = () => sandbox.state.scans.push(newScan({ owner: demoUser.id, code: product.code, product }));
    await find('Your bag, 0');
    scanElsewhere();
    await press('scanner_button_doneScanning');
    await find('Your bag, 1');
    await putAway();
    await pass(PAUSE);
    scanElsewhere();
    await open();
    await find('Your bag, 2');
    await press('scanner_button_doneScanning', 'Continue');
    await find('Your Rewards');
    assert.deepEqual(sandbox.state.scans, []);
  });
};
