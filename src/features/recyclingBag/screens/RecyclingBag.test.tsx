import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Action } from '@reduxjs/toolkit';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { RecyclingBag } from './RecyclingBag';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));

const own = privateRecyclingBag();
const shared = { ...own, id: 'home', name: 'Home', type: 'HOUSEHOLD' };

test.each([
  ['who has brought a shared bag along can change it', shared, true],
  ['there is no other bag than one’s own', own, false],
])('in the global market %s', (_what, bag, canChoose) => {
  const store = makeStore();
  const access = { id: 'access', type: 'access' };
  store.dispatch(AppInfoActions.setAppInfo({ accessLevels: { IS_GLOBAL_MARKET: access } } as never, null));
  store.dispatch(AppSettingsActions.setSelectedRecyclingBag(bag));
  renderScreen(store, <RecyclingBag />);
  fireEvent.press(screen.getAllByText(bag.name).at(-1)!);
  expect(store.getState().stations.isRecyclingBagChangeModalVisible).toBe(canChoose);
});

test('each look into a shared bag checks that it may still be used, also when nothing in it has changed', () => {
  const sent: string[] = [];
  const store = makeStore({
    middleware: () => (next) => (action) => (sent.push((action as Action).type), next(action)),
  });
  const answer = () => store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [], etag: '', isChanged: true }));
  store.dispatch(AppSettingsActions.setSelectedRecyclingBag(shared));
  answer();
  renderScreen(store, <RecyclingBag />);
  const checks = () => sent.filter((type) => type === HouseholdActions.getSelectedBagDetails.type).length;
  expect(checks()).toBe(1);
  act(() => void answer());
  expect(checks()).toBe(2);
  // A refused check asks for the list, which brings the bag anew: no reason for another check.
  act(() => void store.dispatch(AppSettingsActions.setSelectedRecyclingBag({ ...shared })));
  expect(checks()).toBe(2);
});
