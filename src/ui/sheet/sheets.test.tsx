import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { AppActions } from '#/core/app/appSlice';
import { simulateBackButton } from '#/platform/backButton/index.web';
import { BottomModal } from './BottomModal';
import { BottomPopup } from './BottomPopup';
import { DynamicBottomModal } from './DynamicBottomModal';
import { SheetHost } from './SheetHost';

jest.mock('#/platform/exitApp', () => ({ exitApp: jest.fn() }));
const { exitApp } = jest.requireMock<{ exitApp: jest.Mock }>('#/platform/exitApp');

const frame = { x: 0, y: 0, width: 390, height: 844 };
const metrics = { frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

const moved = () => act(() => new Promise((resolve) => setTimeout(resolve, 400)));

/** Tells the sheet its sizes, upon which it moves into its place. */
async function layOut() {
  const measured = screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout);
  measured.forEach((view) => fireEvent(view, 'layout', { nativeEvent: { layout: frame } }));
  await moved();
}

async function show(sheet: ReactElement) {
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });
  const app = (content: ReactElement) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <SheetHost>{content}</SheetHost>
      </Provider>
    </SafeAreaProvider>
  );
  const { rerender } = render(app(sheet));
  await layOut();
  return { store, update: (next: ReactElement) => rerender(app(next)) };
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

describe('a closing is reported once', () => {
  const onClose = jest.fn();
  const sheet = (isVisible: boolean) => (
    <DynamicBottomModal isVisible={isVisible} onClose={onClose}>
      <Text>Content</Text>
    </DynamicBottomModal>
  );
  type Shown = Awaited<ReturnType<typeof show>>;

  test.each<[string, (shown: Shown) => void]>([
    ['hidden by its owner', ({ update }) => update(sheet(false))],
    ['a tap beside it', () => fireEvent.press(screen.UNSAFE_getByProps({ tabIndex: -1, 'aria-hidden': true }))],
    ['back button', () => act(() => expect(simulateBackButton()).toBe(true))],
    [
      'all sheets told to close',
      ({ store }) => act(() => void store.dispatch(AppActions.disposeBottomSheetRefs(true))),
    ],
  ])('%s', async (_way, close) => {
    onClose.mockClear();
    const shown = await show(sheet(true));
    expect(screen.getByText('Content')).toBeTruthy();
    close(shown);
    await moved();
    expect(screen.queryByText('Content')).toBeNull();
    shown.update(sheet(false)); // the owner's answer
    await moved();
    expect(onClose).toHaveBeenCalledTimes(1);
    expect(shown.store.getState().app.shouldDisposeBottomSheetRefs).toBe(false);
  });
});

test('a popup that its close button hides tells of that press alone, and of the next closing again', async () => {
  const onClosePress = jest.fn();
  const popup = (isVisible: boolean) => (
    <BottomPopup isVisible={isVisible} title="Leave?" buttonCloseText="No" onClosePress={onClosePress} />
  );
  const { update } = await show(popup(true));
  fireEvent.press(screen.getByText('No'));
  update(popup(false));
  await moved();
  expect(onClosePress).toHaveBeenCalledTimes(1);
  update(popup(true));
  await layOut();
  update(popup(false));
  await moved();
  expect(onClosePress).toHaveBeenCalledTimes(2);
});

describe('BottomModal', () => {
  test('while hidden, a second back press in quick succession leaves the app', async () => {
    const { update } = await show(<BottomModal />);
    const now = jest.spyOn(Date, 'now').mockReturnValue(10_000);
    simulateBackButton();
    now.mockReturnValue(12_000);
    simulateBackButton();
    expect(exitApp).not.toHaveBeenCalled();
    update(<BottomModal isVisible />);
    update(<BottomModal />);
    simulateBackButton(); // the change of visibility has cleared the count
    expect(exitApp).not.toHaveBeenCalled();
    simulateBackButton();
    expect(exitApp).toHaveBeenCalledTimes(1);
    now.mockRestore();
  });

  test('offers the cart only for a product that the user is old enough for', async () => {
    const modal = (ageLimit: number | null) => (
      <BottomModal
        isVisible
        showCloseButtonHeader
        onShoppingCartVisible
        shoppingCartIcon="shop-list-add"
        scanData={{ gpcCategory: { age_restriction: ageLimit } }}
      />
    );
    const { update } = await show(modal(null));
    expect(screen.getAllByRole('button')).toHaveLength(2);
    update(modal(18));
    expect(screen.getAllByRole('button')).toHaveLength(1);
  });
});
