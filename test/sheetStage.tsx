import type { Store } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { SheetHost } from '#/ui/sheet/SheetHost';

const frame = { x: 0, y: 0, width: 390, height: 844 };
const metrics = { frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

/** A window without edges to keep clear of. */
export const Window = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
);

/** Lets sheets come to rest. */
export const untilAtRest = () => act(() => new Promise((resolve) => setTimeout(resolve, 400)));

export function tellSizes() {
  const measured = screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout);
  measured.forEach((view) => fireEvent(view, 'layout', { nativeEvent: { layout: frame } }));
}

/** Tells the sheet its sizes, upon which it moves into its place. */
export async function layOut() {
  tellSizes();
  await untilAtRest();
}

/** For tests: shows a sheet over an app. What it gives draws another in its place, without waiting for it. */
export async function stageSheet(sheet: ReactElement, store: Store) {
  jest.spyOn(console, 'warn').mockImplementation(); // the sheet component misses its native scroll view
  const app = (content: ReactElement) => (
    <Window>
      <Provider store={store}>
        <SheetHost>{content}</SheetHost>
      </Provider>
    </Window>
  );
  const { rerender } = render(app(sheet));
  await layOut();
  return (next: ReactElement) => rerender(app(next));
}

/** The same, but each change comes to rest. */
export async function showSheet(sheet: ReactElement, store: Store) {
  const draw = await stageSheet(sheet, store);
  return async function update(next: ReactElement) {
    draw(next);
    await layOut();
  };
}
