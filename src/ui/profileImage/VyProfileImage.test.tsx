import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { ActivityIndicator, Image } from 'react-native';
import { reducers } from '#/app/reducers';
import { AppActions } from '#/core/app/appSlice';
import { UserActions } from '#/core/user/userSlice';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import UserProfileImage, { VyProfileImage } from './VyProfileImage';

const picture = (imageError = '', canAlert = true) => (
  <VyProfileImage imageError={imageError} progressColor={canAlert ? 'black' : undefined} />
);

/** Shows one state after the other, and answers how many alerts each has opened. */
function alertsOf(...states: ReactElement[]) {
  const { rerender, unmount } = render(states[0]!);
  const counts = states.map((state) => {
    rerender(state);
    const count = openAlerts.length;
    while (openAlerts.length) simulateAlertPress('Cancel');
    return count;
  });
  unmount();
  return counts;
}

test('an upload that fails is told once, by any number of pictures', () => {
  expect(alertsOf(picture(), picture('A'), picture('A'), picture('B'), picture(), picture('B'))).toEqual([
    0, 1, 0, 1, 0, 1,
  ]);
  const both = (error?: string) => (
    <>
      {picture(error)}
      {picture(error)}
    </>
  );
  expect(alertsOf(both(), both('A'), both(), both('A'))).toEqual([0, 1, 0, 1]);
});

test('nothing is told of a failure from before or of one offline, or by a picture without a progress colour', () => {
  expect(alertsOf(picture('A'), picture('A'))).toEqual([0, 0]);
  expect(alertsOf(picture('', false), picture('A', false))).toEqual([0, 0]);
  const offline = <VyProfileImage imageError="A" progressColor="black" isOnline={false} />;
  expect(alertsOf(picture(), offline, picture('A'))).toEqual([0, 0, 0]);
});

test("another person's picture follows neither the upload of the user's own nor its failure", () => {
  const user = { img: { source: 'https://a.test/own.png', inProgress: true, error: '' } };
  const store = configureStore({
    reducer: combineReducers({
      ...reducers,
      user: (state = user, { next }: { type: string; next?: never }) => next ?? state,
    }),
    middleware: () => new Tuple(),
  });
  const show = (element: ReactElement) => renderIn(store, element);

  show(<UserProfileImage />);
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).not.toBeNull();
  show(<UserProfileImage image={{ uri: 'https://a.test/friend.png' }} progressColor="black" />);
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri: 'https://a.test/friend.png' });
  act(() => void store.dispatch({ type: 'failed', next: { img: { ...user.img, error: 'A' } } }));
  expect(openAlerts).toEqual([]);
});

const BAD = 'That image didn’t work. Please try another one.';

test.each([
  ['that the service refuses', { status: 400 }, [BAD]],
  ['that is too large for a gateway', { status: 413, isProxyPage: true }, [BAD]],
  ['that a filter keeps back', { status: 403, isProxyPage: true }, ['Something went wrong. Please try again.']],
  ['that is lost on its way, of which a popup tells', { timeout: 1 }, []],
])('of a picture %s', (_which, failure, expected) => {
  const { dispatch, ...store } = makeStore();
  dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  const { unmount } = renderIn({ dispatch, ...store }, <UserProfileImage progressColor="black" />);
  act(() => {
    if ('timeout' in failure) dispatch(AppActions.setStatusCheckNetworkPopup(true));
    dispatch(UserActions.updateImageError(Object.assign(new Error('No'), failure)));
  });
  act(() => void dispatch(AppActions.setStatusCheckNetworkPopup(false)));
  expect(openAlerts.map(({ message }) => message)).toEqual(expected);
  while (openAlerts.length) simulateAlertPress('Cancel');
  unmount();
});
