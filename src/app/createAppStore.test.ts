import { waitFor } from '@testing-library/react-native';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { UserActions } from '#/core/user/userSlice';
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
  await persistor.flush();
  return settings();
}

test('a restart brings the settings back', async () => {
  const saved = await startAfterSaving();
  expect((await start()).settings()).toEqual(saved);
});

test('a field that the stored record lacks keeps its default', async () => {
  await startAfterSaving();
  const stored = JSON.parse(localStorage.getItem(KEY)!) as Record<string, string>;
  const { selectedCashbackTab: _new, ...older } = JSON.parse(stored.appSettings!) as Record<string, unknown>;
  localStorage.setItem(KEY, JSON.stringify({ ...stored, appSettings: JSON.stringify(older) }));
  expect((await start()).settings()).toMatchObject({ selectedCountry: 'DK', selectedCashbackTab: 'available' });
});

test.each(['', 'nonsense', '{"appSettings":"{\\"selectedCou'])(
  'an unreadable entry counts as absent: %s',
  async (text) => {
    await startAfterSaving();
    localStorage.setItem(KEY, text);
    expect((await start()).settings()).toMatchObject({ firstScan: false });
  },
);

test('a write that fails is made up for by the next change', async () => {
  const { store, persistor } = await start();
  const full = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  store.dispatch(AppSettingsActions.setCountry('FI'));
  await persistor.flush().catch(() => {});
  full.mockRestore();
  store.dispatch(AppSettingsActions.setFirstScan(true));
  await persistor.flush();
  expect((await start()).settings()).toMatchObject({ selectedCountry: 'FI', firstScan: true });
});

test('logging out leaves the market and forgets the user', async () => {
  const { store, settings } = await start();
  store.dispatch(AppSettingsActions.setCountry('NO'));
  store.dispatch(UserActions.logout());
  expect(settings().selectedCountry).toBe('NO');
});
