import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ScanRecord } from '#/api/records/scan';
import { RECYCLING_GROUPS } from '#/core/constants';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { EditRecyclingBag } from './EditRecyclingBag';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));
jest.useFakeTimers();

test('quick presses on one place take out one package, and the next only once the rows have moved up', () => {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  const packages = ['Can', 'Jar', 'Box'].map(
    (name) => ({ id: name, name, createdAt: new Date(), recycle_bag_type: RECYCLING_GROUPS.PRIVATE }) as ScanRecord,
  );
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: packages, isChanged: true }));
  renderIn(store, <EditRecyclingBag />);
  const asked = () =>
    actions.flatMap((action) =>
      action.type === ScannerActions2.deleteScan.type
        ? (action as ReturnType<typeof ScannerActions2.deleteScan>).data.scanId
        : [],
    );
  function pressFirst() {
    fireEvent.press(screen.getAllByRole('button', { name: /^Remove / })[0]!);
    const scanId = asked().at(-1)!;
    act(() => void store.dispatch(ScannerActions2.deleteScanSuccess({ scanId, points: 0 })));
  }

  pressFirst();
  pressFirst();
  expect(asked()).toEqual(['Can']);
  act(() => jest.advanceTimersByTime(1000));
  pressFirst();
  expect(asked()).toEqual(['Can', 'Jar']);
});
