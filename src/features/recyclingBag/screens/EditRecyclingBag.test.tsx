import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ScanRecord } from '#/api/records/scan';
import { RECYCLING_GROUPS } from '#/core/constants';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { EditRecyclingBag } from './EditRecyclingBag';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));
jest.useFakeTimers();

function show(...names: string[]) {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  function fill(...names: string[]) {
    const data = names.map(
      (name) => ({ id: name, name, createdAt: new Date(), recycle_bag_type: RECYCLING_GROUPS.PRIVATE }) as ScanRecord,
    );
    act(() => void store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data, isChanged: true })));
  }
  fill(...names);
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
  return { asked, fill, pressFirst };
}

test('quick presses on one place take out one package, and the next only once the rows have moved up', () => {
  const { asked, pressFirst } = show('Can', 'Jar', 'Box');
  pressFirst();
  pressFirst();
  expect(asked()).toEqual(['Can']);
  act(() => jest.advanceTimersByTime(1000));
  pressFirst();
  expect(asked()).toEqual(['Can', 'Jar']);
});

test('what somebody else has just put in doesn’t slip under the finger', () => {
  const { asked, fill, pressFirst } = show('Can', 'Jar');
  fill('Box', 'Can', 'Jar');
  pressFirst();
  expect(asked()).toEqual(['Can']);
});
