import { NavigationContext } from '@react-navigation/native';
import type { Action, Middleware } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ContextType, PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { GuidesActions } from '#/features/guides/guidesSlice';
import { makeStore } from '#test/makeStore';
import { AppActions } from '../app/appSlice';
import { AppSettingsActions } from '../appSettings/appSettingsSlice';
import { TokenActions } from '../token/tokenSlice';
import { UserActions } from '../user/userSlice';
import { selectIsFailureSilent } from './phases';
import { useFetched, type FetchConditions } from './useFetched';

const { getGuides, getGuidesSuccess, getGuidesError } = GuidesActions;
const online = AppActions.setIsOnline({ networkType: 'wifi' });
const signedIn = TokenActions.setAuthTokenSuccess();
const answer = getGuidesSuccess({ data: [] });

/** No workflow runs: a test answers the requests itself, or has each of them fail at once. */
let asked: string[];
let isDown: boolean;
let store: ReturnType<typeof startStore>;
let focus: () => void;
let isInFront: boolean;

function startStore() {
  const serve: Middleware =
    ({ dispatch }) =>
    (next) =>
    (action) => {
      const { type } = action as Action;
      next(action);
      if (type !== getGuides.type && type !== UserActions.autoLogin.type) return;
      asked.push(type);
      if (isDown && type === getGuides.type) dispatch(getGuidesError('down'));
    };
  return makeStore({ middleware: serve });
}

beforeEach(() => {
  [asked, isDown, isInFront, store] = [[], false, true, startStore()];
});

function Screen({ children }: PropsWithChildren) {
  const addListener = (_event: string, listener: () => void) => {
    focus = listener;
    return () => {};
  };
  const navigation = { addListener, isFocused: () => isInFront } as unknown as ContextType<typeof NavigationContext>;
  return (
    <Provider store={store}>
      <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
    </Provider>
  );
}

const show = (occasion?: FetchConditions) =>
  renderHook((changed?: FetchConditions) => useFetched(getGuides, { ...occasion, ...changed }), { wrapper: Screen });

/** How often the service is asked by that. */
function timesAfter(happen: () => unknown) {
  asked = [];
  happen();
  return asked.length;
}
const timesOn = (action: Action) => timesAfter(() => act(() => void store.dispatch(action)));
/** A failure would not be told. */
const isSilent = () => selectIsFailureSilent(getGuidesError('down'))(store.getState());
const timesOnFocus = () => timesAfter(() => act(() => focus()));

test('several who show the same ask once, as soon as there is a token and one of them is shown', () => {
  const { rerender } = show({ isOn: false });
  expect(timesOn(signedIn)).toBe(0);
  expect(timesAfter(() => rerender({ isOn: true }))).toBe(1);
  expect(timesAfter(() => [show(), show({ eachVisit: true })])).toBe(0);
  expect(timesOn(answer)).toBe(0);
  expect(timesAfter(show)).toBe(0);

  store = startStore();
  expect(timesAfter(() => [show(), show()])).toBe(0);
  expect(timesOn(signedIn)).toBe(1);
});

test('who needs an answer of their own asks for it, whoever waits for another', () => {
  store.dispatch(signedIn);
  expect(timesAfter(show)).toBe(1);
  const showOwn = () => renderHook(() => useFetched(getGuides, { eachVisit: true, isOwn: true }), { wrapper: Screen });
  expect(timesAfter(showOwn)).toBe(1);
  expect(timesOnFocus()).toBe(0);
});

test('what has failed is asked for again with the next network or visit, and not before', () => {
  isDown = true;
  store.dispatch(signedIn);
  expect(timesAfter(show)).toBe(1);
  expect(timesOn(online)).toBe(1);
  expect(timesOnFocus()).toBe(1);
  isDown = false;
  const { result } = show();
  expect(result.current.phase).toBe('awaited');
  expect(isSilent()).toBe(true);
  timesOn(getGuidesError('down'));
  act(() => result.current.onRetry());
  expect(isSilent()).toBe(false);
  expect([timesOn(answer), timesOn(online), timesOnFocus()]).toEqual([0, 0, 0]);
  expect(result.current.phase).toBe('ready');
});

test('what is shown is asked for when it has grown old, and what others change with each visit', () => {
  store.dispatch(signedIn);
  store.dispatch(answer);
  expect(timesAfter(show)).toBe(0);
  expect(timesOn(AppActions.dataHaveAged())).toBe(1);
  expect(timesOn(answer)).toBe(0);
  expect(timesAfter(() => show({ eachVisit: true }))).toBe(1);
  expect(timesOnFocus()).toBe(0);
  expect(timesOn(answer)).toBe(0);
  expect(timesOnFocus()).toBe(1);
  expect(isSilent()).toBe(true);
});

type Return = { minutes?: number; isUnder?: boolean; eachVisit?: boolean };
const { setAppState, setIsOffline } = AppActions;
const away = [setAppState('inactive'), setAppState('background')];
const back = setAppState('active');

test.each<[string, Action[], number[], Return?]>([
  ['after another app was in front', [...away, back], [1]],
  ['after a time without a network', [setIsOffline(), online], [1]],
  ['as soon as there is a network, too', [...away, setIsOffline(), back, online], [1]],
  ['but not when something has only lain over the app', [setAppState('inactive'), back], []],
  ['but not when only the network returns', [...away, setIsOffline(), online], []],
  ['unless all data are about to be fetched anew', [...away, back], [], { minutes: 61 }],
  ['of the screen in front only', [...away, back], [], { isUnder: true }],
  ['for what others change only', [...away, back], [], { eachVisit: false }],
])('a return counts as a visit %s', (_when, actions, times, given: Return = {}) => {
  const { minutes = 59, isUnder = false, eachVisit = true } = given;
  const opened = AppSettingsActions.setLastOpenTime(Date.now() - minutes * 60_000);
  for (const action of [online, opened, signedIn]) store.dispatch(action);
  for (let count = 0; count < 2; count++) show({ eachVisit });
  timesOn(answer);
  isInFront = !isUnder;
  expect(actions.map(timesOn).filter(Boolean)).toEqual(times);
});

test('without a token nothing is on its way once the sign-in has failed, which is then what is tried again', () => {
  const { result } = show();
  expect(result.current.phase).toBe('awaited');
  act(() => void store.dispatch(UserActions.autoLoginError(new Error('down'))));
  expect(result.current.phase).toBe('failed');
  act(() => result.current.onRetry());
  expect(asked).toEqual([UserActions.autoLogin.type]);
  expect(result.current.phase).toBe('awaited');
});
