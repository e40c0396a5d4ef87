import type { Action } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationActions } from '#/features/stations/stationSlice';
import { makeStore } from '#test/makeStore';
import { useTurn } from './useTurn';

jest.useFakeTimers();

test.each([
  ['a drop-off', StationActions.setReceiptDataLoading(20), StationActions.setReceiptDataLoading(0), 1500],
  ['the demo’s', ScannerActions2.confirmDemoScan({}), ScannerActions2.confirmDemoScanSuccess(), 1500],
  ['a scan', ScannerActions2.scan({ items: [], type: 'barcodes' }), ScannerActions2.scanSuccess(), 300],
])('good news of %s waits until its receipt or card has had its moment, and then stays', (_, start, end, moment) => {
  const store = makeStore();
  const dispatch = (action: Action) => act(() => void store.dispatch(action));
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result, rerender } = renderHook(useTurn, { wrapper, initialProps: false });
  dispatch(start);
  rerender(true);
  dispatch(end);
  act(() => jest.advanceTimersByTime(moment));
  expect(result.current).toBe(false);
  act(() => jest.advanceTimersByTime(1500));
  expect(result.current).toBe(true);
  dispatch(start);
  expect(result.current).toBe(true);
});
