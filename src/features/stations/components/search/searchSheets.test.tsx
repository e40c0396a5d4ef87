import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { Station } from '#/api/records/station';
import { reducers } from '#/app/reducers';
import { simulateBackButton } from '#/platform/backButton.web';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { RecyclingModal } from './RecyclingModal';
import { SearchOutcome } from './SearchOutcome';

const frame = { x: 0, y: 0, width: 390, height: 844 };
const metrics = { frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });

const app = (sheet: ReactElement) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <Provider store={store}>
      <SheetHost>{sheet}</SheetHost>
    </Provider>
  </SafeAreaProvider>
);
const moved = () => act(() => new Promise((resolve) => setTimeout(resolve, 400)));

/** Tells the sheet its sizes, upon which it moves into its place. */
async function layOut() {
  const measured = screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout);
  measured.forEach((view) => fireEvent(view, 'layout', { nativeEvent: { layout: frame } }));
  await moved();
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

const onCancel = jest.fn();
const onContinue = jest.fn();
const station = { name: 'Park', address: '', type_id: [] as string[] } as Station;

const sheets: Record<string, (isVisible: boolean) => ReactElement> = {
  confirmation: (isVisible) => (
    <RecyclingModal
      isVisible={isVisible}
      amount={100}
      inProgress={false}
      onMainPress={onContinue}
      onCancelPress={onCancel}
      onClose={onCancel}
    />
  ),
  outcome: (isVisible) => (
    <SearchOutcome
      state="STATION_PENDING"
      station={station}
      packages={0}
      isVisible={isVisible}
      inProgress={false}
      onContinue={onContinue}
      onCancel={onCancel}
    />
  ),
};

test.each(Object.entries(sheets))('only the user can cancel by closing the %s', async (_name, sheet) => {
  const { rerender } = render(app(sheet(true)));
  await layOut();
  rerender(app(sheet(false)));
  await moved();
  expect(onCancel).not.toHaveBeenCalled();

  rerender(app(sheet(true)));
  await layOut();
  act(() => void simulateBackButton());
  await moved();
  expect(onCancel).toHaveBeenCalledTimes(1);
  onCancel.mockClear();
});

test('the confirmation counts no further than its bubble is wide', async () => {
  render(app(sheets.confirmation!(true)));
  await layOut();
  expect(screen.getByText('99+')).toBeTruthy();
});
