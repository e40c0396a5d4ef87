import { act, fireEvent, screen } from '@testing-library/react-native';
import { TaskTypeEnum } from '#/api/proto/tobrin/gamification/v1/mission';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { navigate } from '#/core/navigation/navigationService';
import { getInitialState } from '#/core/user/UserState';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { LotteryActions, type LotteryRecord } from '#/features/challenges/lotteriesSlice';
import { StationActions } from '#/features/stations/stationSlice';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { ScannerReceipt } from './ScannerReceipt';

jest.mock('#/core/navigation/navigationService');
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

const scans = [{ co2: 14, recycleReward: [{ data: { points: 5, xp: 10 } }] }] as ScanRecord[];

function show(status = 'APPROVED', recycle_bag_type = 'PRIVATE', addedPerson = '7') {
  const store = makeStore({ preloadedState: { user: getInitialState({ id: 7, first_name: 'Anna' }) } });
  store.dispatch(BalanceActions.setBalanceFromStorage({ points: 120 }));
  store.dispatch(StationActions.setReceiptDataLoading(20));
  store.dispatch(StationActions.resetAllUnControlAvailability(false));
  renderIn(
    store,
    <SheetHost>
      <ScannerReceipt
        scans={scans.map((scan) => ({ ...scan, recycle_bag_type, addedPerson }))}
        station={{ status } as Station}
      />
    </SheetHost>,
  );
  return store;
}

test('the receipt waits for its rewards, shows them, and lets the overlays go at its end', async () => {
  const store = show();
  expect(screen.getByText('Fetching rewards...')).toBeOnTheScreen();
  expect(screen.queryByText('Your Rewards', { includeHiddenElements: true })).toBeNull();

  act(() => void store.dispatch(StationActions.setReceiptDataLoading(0)));
  expect(await screen.findByText('Thank you for sorting your waste, Anna!')).toBeOnTheScreen();
  expect(['10', '5', '14g'].map((amount) => screen.getByText(amount))).toHaveLength(3);
  expect(store.getState().appSettings).toMatchObject({ isReceiptReceived: true, localPoints: 120 });

  fireEvent.press(screen.getByTestId('receipt_button_close'));
  expect(navigate).toHaveBeenCalledWith('Dashboard');
  expect(store.getState().station.unControlAvailabilityTreasure).toBe(true);
  expect(store.getState().levels.recycleReceiptBagData).toBeNull();
});

test('the tickets stay when their lottery ends while the receipt is open', async () => {
  const store = show();
  const task = { type: TaskTypeEnum.RECYCLE_ONE_ITEM };
  const lottery = { actionsData: [{ task, reward: { tickets: 3 } }] } as LotteryRecord;
  act(() => void store.dispatch(LotteryActions.getActiveLotteriesSuccess([lottery])));
  act(() => void store.dispatch(StationActions.setReceiptDataLoading(0)));
  expect(await screen.findByText('3')).toBeOnTheScreen();
  act(() => void store.dispatch(LotteryActions.getActiveLotteriesSuccess([])));
  expect(screen.getByText('3')).toBeOnTheScreen();
});

test('a shared bag is told of as one, also while the user scans into their own', async () => {
  const store = show('APPROVED', 'HOUSEHOLD');
  act(() => void store.dispatch(StationActions.setReceiptDataLoading(0)));
  expect(await screen.findByText("Thanks for sorting your group's waste, Anna!")).toBeOnTheScreen();
  expect(screen.getByText('Total group rewards')).toBeOnTheScreen();
  expect(screen.getByText('Your Rewards')).toBeOnTheScreen();
});

test('who has scanned nothing of a shared bag sees no empty share', async () => {
  const store = show('APPROVED', 'HOUSEHOLD', '8');
  act(() => void store.dispatch(StationActions.setReceiptDataLoading(0)));
  expect(await screen.findByText('Total group rewards')).toBeOnTheScreen();
  expect(screen.queryByText('Your Rewards')).toBeNull();
});

test('while the station is under review the receipt says so, and no coins count yet', async () => {
  const store = show('PENDING_CUSTOMER');
  act(() => void store.dispatch(StationActions.setReceiptDataLoading(0)));
  expect(await screen.findByText('Drop-off location under review')).toBeOnTheScreen();
  expect(store.getState().appSettings.localPoints).toBeNull();
});
