import type { Action } from '@reduxjs/toolkit';
import { forgetUnsettled } from '#/api/lostAnswers/stored';
import { ISActions, IS_KEYS } from '#/core/infiniteScroll/infiniteScrollSlice';
import { UserActions } from '#/core/user/userSlice';
import { demoUser } from '#sandbox/seed/users';
import { changeSamples } from '#test/changeSamples';
import { sentEndpoints } from '#test/endpointLists';
import { startWholeApp, type WholeApp } from '#test/wholeApp';
import type { RootState } from './reducers';
import { KEPT_ANSWERS } from './start/refetch';

/** After a change the app shows what the service has: fetching everything again brings nothing new. */

/** They begin or end a session, with which everything is fetched anew. */
const SESSION = /^(signup|recover|validatePassword|deleteAccount)|Anon/;
const CHANGES = [
  ...sentEndpoints.filter(({ method, needsKey = method !== 'get' }) => needsKey).map(({ name }) => name),
  'claimLotteryPrize',
].filter((name) => !SESSION.test(name));

let app: WholeApp;
let samples: ReturnType<typeof changeSamples>;

beforeAll(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  app = await startWholeApp();
  samples = changeSamples(app);
});
afterAll(() => app.sandbox.stop());

async function fetchAll() {
  const state = app.store.getState();
  const asked = Object.values(KEPT_ANSWERS).flatMap((entries): (Action | undefined)[] =>
    entries.map(({ ask }) => ask?.(state)),
  );
  const feeds = IS_KEYS.map((key) => ISActions.getIsData(key, { limit: 1000 }));
  for (const action of [...asked, ...feeds]) if (action) app.store.dispatch(action);
  await app.untilSettled();
}

/** What screens show of the service's data. Levels, missions and streaks come by a stream, as they change. */
function shown() {
  const { balance, bankAccounts, challenges, household, infiniteScroll, lotteries, moneyVouchers, redeems } =
    app.store.getState() as RootState;
  const { scanner2, shoppingList, stations, user } = app.store.getState() as RootState;
  return JSON.parse(
    JSON.stringify({
      balance: { ...balance, lastBrazeBalanceData: undefined, isNeedUpdate: undefined },
      accounts: bankAccounts.data,
      challenges: challenges.challenges,
      bags: household.householdAccounts,
      // The history is fetched again once it is shown.
      receipts: [infiniteScroll.data.userReceiptsPending, infiniteScroll.data.userReceiptsUsed],
      lotteries: [lotteries.activeLottery, lotteries.lotteriesHistory],
      next: [redeems.nextPossibleRedeems, redeems.nextPossibleRedeemsReceipts, moneyVouchers.nextPossibleRedeems],
      redeems: redeems.data,
      bag: scanner2.recyclingBag.map(({ id }) => id),
      lists: [shoppingList.shoppingLists, shoppingList.activeShoppingList, shoppingList.currentShoppingList],
      stations: stations.myStations,
      recyclings: user.recycleHistory,
    }).replace(/\d{4}-\d\d-\d\dT[\d:.]+Z/g, 'a moment'),
  ) as object;
}

async function signInAnew() {
  const { sandbox, untilSettled, store, signIn } = app;
  store.dispatch(UserActions.logout());
  await untilSettled();
  sandbox.steer.reset();
  forgetUnsettled();
  signIn(demoUser);
}

test.each(CHANGES)('%s leaves nothing out of date', async (name) => {
  const { untilSettled } = app;
  await signInAnew();
  const press = await samples[name as keyof typeof samples]();
  await fetchAll();
  expect(await press()).toBe('done');
  await untilSettled();
  const before = shown();
  await fetchAll();
  expect(before).toEqual(shown());
});

/** What the profile tells of the user, but for the picture, which is shown as the phone has it. */
function profile() {
  const { currency, email, emailVerified, first_name, lang, phone, phoneVerified, preferences, username, appCountry } =
    app.store.getState().user;
  return { currency, email, emailVerified, first_name, lang, phone, phoneVerified, preferences, username, appCountry };
}

test.each([
  'updateEmail',
  'updateLanguage',
  'updateCurrency',
  'updateUsername',
  'updateProfile',
  'updateAppData',
  'updatePreferences',
  'updateUserPhone',
  'verifyUserPhone',
  'verifyEmail',
] as const)('a profile that has left before %s does not undo it', async (name) => {
  const { sandbox, untilSettled, store } = app;
  await signInAnew();
  const press = await samples[name]();
  await untilSettled();
  sandbox.steer.disturb({ on: 'GET /users/profile', delay: 500, afterwards: true, times: 1 });
  store.dispatch(UserActions.autoLogin());
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await press()).toBe('done');
  await untilSettled();
  const before = profile();
  store.dispatch(UserActions.autoLogin());
  await untilSettled();
  expect(before).toEqual(profile());
});
