import { combineReducers, configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { SheetHost } from '#/ui/sheet/SheetHost';

const frame = { x: 0, y: 0, width: 390, height: 844 };
const metrics = { frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

/** Lets sheets come to rest. */
export const moved = () => act(() => new Promise((resolve) => setTimeout(resolve, 400)));

/** Tells the sheet its sizes, upon which it moves into its place. */
async function layOut() {
  const measured = screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout);
  measured.forEach((view) => fireEvent(view, 'layout', { nativeEvent: { layout: frame } }));
  await moved();
}

/** For tests: shows a sheet over an app without workflows, in the state that the actions given have led to. */
export async function showSheet(sheet: ReactElement, ...past: UnknownAction[]) {
  jest.spyOn(console, 'warn').mockImplementation(); // the sheet component misses its native scroll view
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });
  past.forEach(store.dispatch);
  const dispatched = jest.spyOn(store, 'dispatch');
  const app = (content: ReactElement) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <SheetHost>{content}</SheetHost>
      </Provider>
    </SafeAreaProvider>
  );
  const { rerender } = render(app(sheet));
  await layOut();
  return {
    store,
    dispatched,
    async update(next: ReactElement) {
      rerender(app(next));
      await layOut();
    },
  };
}
