import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ScanRecord } from '#/api/records/scan';
import { RECYCLING_GROUPS } from '#/core/constants';
import { makeStore } from '#test/makeStore';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { ScannerActions2 } from '../scannerSlice';
import { DoneScanningButton } from './DoneScanningButton';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('a failed request ends the wait with another try, and a bag is called empty only once it is known', async () => {
  const store = makeStore();
  const emptyBag = () => screen.queryByText('No packages to drop off');
  store.dispatch(ScannerActions2.getRecyclingBag());
  await showSheet(<DoneScanningButton />, store);
  fireEvent.press(screen.getByText('Drop off'));
  await untilAtRest();
  expect(emptyBag()).toBeNull();

  act(() => void store.dispatch(ScannerActions2.getRecyclingBagError('No answer')));
  await untilAtRest();
  expect(emptyBag()).toBeNull();
  fireEvent.press(screen.getByText('Try again'));
  act(() => void store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [], isChanged: true })));
  expect(emptyBag()).toBeTruthy();

  const data = [{ id: 'can', recycle_bag_type: RECYCLING_GROUPS.PRIVATE } as ScanRecord];
  act(() => void store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data, isChanged: true })));
  await untilAtRest();
  expect(emptyBag()).toBeNull();
});
