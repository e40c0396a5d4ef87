import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { navigationRef } from '#/core/navigation/navigationService';
import { RootStack } from '#/navigation/RootStack';

// The app's navigators, for tests with fake timers and `jest.mock('#/platform/lazyComponent')`.

/** Lets a move and its transition end. */
export const move = (...moves: (() => unknown)[]) => {
  for (const each of moves) {
    act(() => void each());
    act(() => jest.advanceTimersByTime(1000));
  }
};

const makeStore = () => configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });

export function start(initialRoute?: string, { firstInit = false, store = makeStore() } = {}) {
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <RootStack initialRoute={initialRoute} firstInit={firstInit} />
      </NavigationContainer>
    </Provider>,
  );
  move(() => undefined);
}

export const press = (tab: string) => () => fireEvent.press(screen.getByTestId(tab));

export type State = { index?: number; routes: { key?: string; name: string; state?: State }[] };

/** The way from the root to the screen in view, with all that lies below in its stack. */
export function currentPath(state = navigationRef.getRootState() as State): string {
  const { index = state.routes.length - 1, routes: open } = state;
  const inner = open[index]?.state;
  if (inner) return `${open[index]!.name}/${currentPath(inner)}`;
  return open.map(({ name }) => name).join(',');
}
