import { waitFor } from '@testing-library/react-native';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { UserActions } from '#/core/user/userSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { recordedCrashReporter } from '#/platform/crashReporter/index.web';
import { createAppStore } from './createAppStore';

const KEY = 'app/persist:root';

async function start() {
  const { store, persistor } = createAppStore();
  await waitFor(() => expect(persistor.getState().bootstrapped).toBe(true));
  return { store, persistor, settings: () => store.getState().appSettings };
}

async function startAfterSaving() {
  const { store, persistor, settings } = await start();
  store.dispatch(AppSettingsActions.setCountry('DK'));
  store.dispatch(AppSettingsActions.setFirstScan(true));
  store.dispatch(UserActions.loginSuccess({ id: 7, email: 'anna@example.com' }));
  await persistor.flush();
  return settings();
}

test('a restart brings the settings and the user back', async () => {
  const saved = await startAfterSaving();
  const { store, settings } = await start();
  expect(settings()).toEqual(saved);
  expect(store.getState().user).toMatchObject({ id: 7, email: 'anna@example.com' });
});

test('the bag is fetched anew after a restart, so its etag is not kept', async () => {
  const { store, persistor } = await start();
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [], etag: 'stale', isChanged: true }));
  store.dispatch(ScannerActions2.setScanSound(true));
  await persistor.flush();
  expect((await start()).store.getState().scanner2).toMatchObject({ scanSound: true, recyclingBagEtag: null });
});

test('what happens before the snapshot is restored does not overwrite it', async () => {
  await startAfterSaving();
  const { store, persistor } = createAppStore();
  store.dispatch(AppSettingsActions.setFirstScan(false));
  await persistor.flush();
  expect((await start()).settings()).toMatchObject({ selectedCountry: 'DK' });
});

test('a field that the stored record lacks keeps its default', async () => {
  await startAfterSaving();
  const stored = JSON.parse(localStorage.getItem(KEY)!) as Record<string, string>;
  const { selectedCashbackTab: _new, ...older } = JSON.parse(stored.appSettings!) as Record<string, unknown>;
  localStorage.setItem(KEY, JSON.stringify({ ...stored, appSettings: JSON.stringify(older) }));
  expect((await start()).settings()).toMatchObject({ selectedCountry: 'DK', selectedCashbackTab: 'available' });
});

test('a stored field of the wrong kind falls back to its initial value, and the others stay', async () => {
  const { selectedRecyclingBag } = await startAfterSaving();
  const stored = JSON.parse(localStorage.getItem(KEY)!) as Record<string, string>;
  const appSettings = {
    selectedCountry: 'DK',
    selectedSecondaryCountry: null,
    selectedRecyclingBag: [],
    localPoints: 3,
  };
  const household = { targetPackagesListForRecycle: null, inProgress: true };
  const broken = { appSettings: JSON.stringify(appSettings), household: JSON.stringify(household), balance: 'null' };
  localStorage.setItem(KEY, JSON.stringify({ ...stored, ...broken }));
  localStorage.setItem('app/persist:scanner2', JSON.stringify({ locationUpdateTime: '{}', scanSound: 'true' }));
  expect((await start()).store.getState()).toMatchObject({
    appSettings: { ...appSettings, selectedSecondaryCountry: {}, selectedRecyclingBag },
    household: { targetPackagesListForRecycle: [], inProgress: false },
    balance: { points: 0 },
    scanner2: { locationUpdateTime: 0, scanSound: true },
  });
});

test('a restart ends all requests, but not what the user has yet to finish or to see', async () => {
  const { store, persistor } = await start();
  store.dispatch(HouseholdActions.getInviteLinkFail('Too many'));
  store.dispatch(HouseholdActions.resetCreateHouseholdProgress(true));
  store.dispatch(HouseholdActions.setHouseholdErrorCode('household_full'));
  const img = { source: 'me.jpg', inProgress: true, error: 'Too dark' };
  store.dispatch(UserActions.loginSuccess({ id: 7, img, emailVerifyInProgress: true } as never));
  await persistor.flush();
  expect(localStorage.getItem(KEY)).not.toMatch(/inProgressCreateBag|Too many/);
  expect((await start()).store.getState()).toMatchObject({
    household: { inProgressCreateBag: false, error: '', householdErrorCode: 'household_full' },
    user: { img: { source: 'me.jpg', inProgress: false, error: '' }, emailVerifyInProgress: true },
  });
});

test.each(['', 'nonsense', '{"appSettings":"{\\"selectedCou'])(
  'an unreadable entry counts as absent: %s',
  async (text) => {
    await startAfterSaving();
    localStorage.setItem(KEY, text);
    expect((await start()).settings()).toMatchObject({ firstScan: false });
  },
);

test('a write that fails is reported, and made up for by the next change', async () => {
  const { store, persistor } = await start();
  const full = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  store.dispatch(AppSettingsActions.setCountry('FI'));
  await persistor.flush().catch(() => {});
  full.mockRestore();
  expect(recordedCrashReporter).toContainEqual(['notify', new Error('full'), undefined]);
  store.dispatch(AppSettingsActions.setFirstScan(true));
  await persistor.flush();
  expect((await start()).settings()).toMatchObject({ selectedCountry: 'FI', firstScan: true });
});

test('logging out leaves the market and forgets the user', async () => {
  await startAfterSaving();
  const { store, persistor } = await start();
  store.dispatch(UserActions.logout());
  await persistor.flush();
  const restarted = await start();
  expect(restarted.store.getState().user).toMatchObject({ id: 0, email: '' });
  expect(restarted.settings().selectedCountry).toBe('DK');
});
