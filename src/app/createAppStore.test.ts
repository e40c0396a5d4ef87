import type { Reducer } from '@reduxjs/toolkit';
import type { ScanRecord } from '#/api/records/scan';
import { withoutNulls } from '#/api/rest/withoutNulls';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { UserActions } from '#/core/user/userSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { simulateAppState } from '#/platform/appState/index.web';
import { recordedCrashReporter } from '#/platform/crashReporter/index.web';
import { createAppStore } from './createAppStore';
import { reducers, type RootState } from './reducers';
import savedState from './savedState.json';

const KEY = 'app/persist:root';

/** The fields of a saved record as the app reads them today. One that it has renamed, or takes for another, is `never`. */
type ReadToday<Saved, Now> = Now extends Date | string
  ? string
  : Now extends (infer Item)[]
    ? Saved extends (infer One)[]
      ? ReadToday<One, Item>[]
      : never
    : Now extends object
      ? { [Field in keyof Saved]: Field extends keyof Now ? ReadToday<Saved[Field], Now[Field]> | null : never }
      : Now;

/** What a saved value says, whichever its kind of nothing. */
const told = (value: unknown) => JSON.parse(JSON.stringify(withoutNulls(value))) as object;

function start() {
  const { store, persistor } = createAppStore();
  return { store, persistor, settings: () => store.getState().appSettings };
}

function startAfterSaving() {
  const { store, persistor, settings } = start();
  store.dispatch(AppSettingsActions.setCountry('DK'));
  store.dispatch(AppSettingsActions.setFirstScan(true));
  store.dispatch(UserActions.loginSuccess({ id: 7, email: 'anna@example.com' }));
  persistor.flush();
  return settings();
}

test('a restart brings the settings and the user back', () => {
  const saved = startAfterSaving();
  const { store, settings } = start();
  expect(told(settings())).toEqual(told(saved));
  expect(store.getState().user).toMatchObject({ id: 7, email: 'anna@example.com' });
});

test('what has just changed is saved when the app is left', () => {
  const { store } = start();
  store.dispatch(AppSettingsActions.setCountry('DK'));
  simulateAppState('background');
  simulateAppState('active');
  expect(start().settings().selectedCountry).toBe('DK');
});

const save = (entries: Record<string, Record<string, unknown>>) =>
  Object.entries(entries).forEach(([name, fields]) => {
    const saved = { ...fields, _persist: { version: 1, rehydrated: true } };
    const texts = Object.entries(saved).map(([field, value]) => [field, JSON.stringify(value)]);
    localStorage.setItem(`app/persist:${name}`, JSON.stringify(Object.fromEntries(texts)));
  });

test('the bag is fetched anew after a restart, so its etag is not kept, nor one that another version has saved', () => {
  const { store, persistor } = start();
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [], etag: 'stale', isChanged: true }));
  store.dispatch(ScannerActions2.setScanSound(true));
  persistor.flush();
  expect(localStorage.getItem('app/persist:scanner2')).not.toContain('stale');
  save({ scanner2: { scanSound: true, recyclingBagEtag: 'stale' } });
  expect(start().store.getState().scanner2).toMatchObject({ scanSound: true, recyclingBagEtag: null });
});

test('the packages of the last drop-off are not kept, and go from what another version has saved', () => {
  const packages = [{ id: 'dropped off' }] as ScanRecord[];
  const { store, persistor } = start();
  store.dispatch(HouseholdActions.setTargetPackagesListForRecycle(packages));
  store.dispatch(ScannerActions2.setRecycleAnalyticsInfo({ distance: 7, supportedMaterialScans: packages } as never));
  persistor.flush();
  expect(start().store.getState().scanner2.distanceToRecycleScanStation).toBe(7);
  for (const entry of [KEY, 'app/persist:scanner2']) expect(localStorage.getItem(entry)).not.toContain('dropped off');
  save({
    root: { household: { targetPackagesListForRecycle: packages } },
    scanner2: { supportedMaterialScans: packages },
  });
  expect(start().store.getState()).toMatchObject({
    household: { targetPackagesListForRecycle: [] },
    scanner2: { supportedMaterialScans: null },
  });
});

test('what a phone has saved before comes back, field by field, and is known by the same names', () => {
  save(savedState);
  const { root, ...own } = savedState;
  const slices: ReadToday<typeof root & typeof own, RootState> = { ...root, ...own };
  expect(start().store.getState()).toMatchObject(told(slices));
});

test('a null in a saved list is gone before a screen can meet it', () => {
  const invitation = {
    _id: 'neighbours',
    data: { name: 'Neighbours', creator: null, members: [null, { accountId: 2 }] },
  };
  save({ root: { household: { postponedInviteDetails: [null, invitation] }, overlayGamification: { items: [null] } } });
  expect(start().store.getState()).toMatchObject({
    household: { postponedInviteDetails: [{ data: { creator: undefined, members: [{ accountId: 2 }] } }] },
    overlayGamification: { items: [] },
  });
});

test('a saved card of another shape, which would take the app down, is gone', () => {
  const card = savedState.root.overlayGamification.items[0]!;
  const { reward: _none, ...older } = card;
  const items = [
    older,
    { ...card, title: { id: 'app.title' } },
    { ...card, icon: 12 },
    { ...card, reward: { xp: { value: 1 } } },
    'card',
    card,
  ];
  save({ root: { overlayGamification: { items } } });
  expect(start().store.getState().overlayGamification.items).toEqual([card]);
});

test('a field that the stored record lacks keeps its default', () => {
  startAfterSaving();
  const stored = JSON.parse(localStorage.getItem(KEY)!) as Record<string, string>;
  const { selectedCashbackTab: _new, ...older } = JSON.parse(stored.appSettings!) as Record<string, unknown>;
  localStorage.setItem(KEY, JSON.stringify({ ...stored, appSettings: JSON.stringify(older) }));
  expect(start().settings()).toMatchObject({ selectedCountry: 'DK', selectedCashbackTab: 'available' });
});

test('a stored field of the wrong kind falls back to its initial value, and the others stay', () => {
  const { color } = startAfterSaving().selectedRecyclingBag;
  const stored = JSON.parse(localStorage.getItem(KEY)!) as Record<string, string>;
  const appSettings = {
    selectedCountry: 'DK',
    selectedSecondaryCountry: [],
    selectedRecyclingBag: { id: 'neighbours', color: 7 },
    localPoints: 3,
  };
  const household = { targetPackagesListForRecycle: null, inProgress: true };
  const broken = { appSettings: JSON.stringify(appSettings), household: JSON.stringify(household), balance: 'null' };
  localStorage.setItem(KEY, JSON.stringify({ ...stored, ...broken }));
  localStorage.setItem('app/persist:scanner2', JSON.stringify({ locationUpdateTime: '{}', scanSound: 'true' }));
  expect(start().store.getState()).toMatchObject({
    appSettings: {
      ...appSettings,
      selectedSecondaryCountry: {},
      selectedRecyclingBag: { id: 'neighbours', color },
    },
    household: { targetPackagesListForRecycle: [], inProgress: false },
    balance: { points: 0 },
    scanner2: { locationUpdateTime: 0, scanSound: true },
  });
});

test('a restart ends all requests, but not what the user has yet to finish or to see', () => {
  const { store, persistor } = start();
  store.dispatch(HouseholdActions.getInviteLinkFail('Too many'));
  store.dispatch(HouseholdActions.resetCreateHouseholdProgress(true));
  store.dispatch(HouseholdActions.setHouseholdErrorCode('household_full'));
  const img = { source: 'me.jpg', inProgress: true, error: 'Too dark' };
  store.dispatch(UserActions.loginSuccess({ id: 7, img, emailVerifyInProgress: true } as never));
  persistor.flush();
  expect(localStorage.getItem(KEY)).not.toMatch(/inProgressCreateBag|Too many/);
  expect(start().store.getState()).toMatchObject({
    household: { inProgressCreateBag: false, error: '', householdErrorCode: 'household_full' },
    user: { img: { source: 'me.jpg', inProgress: false, error: '' }, emailVerifyInProgress: true },
  });
});

test.each(['', 'nonsense', '{"appSettings":"{\\"selectedCou'])('an unreadable entry counts as absent: %s', (text) => {
  startAfterSaving();
  localStorage.setItem(KEY, text);
  expect(start().settings()).toMatchObject({ firstScan: false });
});

test('writes that fail are reported once, and made up for by the next change', () => {
  const { store, persistor } = start();
  const full = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  recordedCrashReporter.splice(0);
  for (const country of ['NO', 'FI'] as const) {
    store.dispatch(AppSettingsActions.setCountry(country));
    persistor.flush();
  }
  full.mockRestore();
  expect(recordedCrashReporter).toEqual([['notify', new Error('full'), undefined]]);
  store.dispatch(AppSettingsActions.setFirstScan(true));
  persistor.flush();
  expect(start().settings()).toMatchObject({ selectedCountry: 'FI', firstScan: true });
});

test('logging out leaves the market and forgets the user', () => {
  startAfterSaving();
  const { store, persistor } = start();
  store.dispatch(VouchersActions.keepSharedUrl('bun', 'https://shop.example/abc'));
  persistor.flush();
  expect(start().store.getState().vouchers.sharedUrls).toEqual({ bun: 'https://shop.example/abc' });
  store.dispatch(UserActions.logout());
  persistor.flush();
  const restarted = start();
  expect(restarted.store.getState().user).toMatchObject({ id: 0, email: '' });
  expect(restarted.settings().selectedCountry).toBe('DK');
  expect(restarted.store.getState().vouchers.sharedUrls).toEqual({});
});

/** Their slices are the phone's, whoever is signed in. */
const OF_THE_PHONE = ['analytics', 'app', 'appInfo', 'appSettings'];

/** The phone's too, or the same for everybody, or read by nobody. */
const OUTLIVING = [
  'appTrophyNotification.trophyNotifications',
  'device.permissions',
  ...['data', 'error', 'errorExtraInfo', 'etag'].map((field) => `receipts.${field}`),
  'transaction.error',
];

test('logging out leaves nothing of the user in any other field', () => {
  const value = {};
  const keptBy = (reducer: Reducer<object>) => {
    const fields = Object.keys(reducer(undefined, { type: '@@start' }));
    const filled = Object.fromEntries([...fields, ...(fields.length ? [] : ['any'])].map((field) => [field, value]));
    const left = Object.entries(reducer(filled, UserActions.logout()));
    return left.flatMap(([field, content]) => (content === value ? [field] : []));
  };
  const kept = Object.entries(reducers).flatMap(([name, reducer]) =>
    OF_THE_PHONE.includes(name) ? [] : keptBy(reducer as Reducer<object>).map((field) => `${name}.${field}`),
  );
  expect(kept).toEqual(OUTLIVING);
});
