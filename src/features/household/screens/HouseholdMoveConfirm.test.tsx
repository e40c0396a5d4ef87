import { combineReducers, configureStore, Tuple, type Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { back, navigate } from '#/core/navigation/navigationService';
import { HouseholdActions } from '../householdSlice';
import { HouseholdMoveConfirm } from './HouseholdMoveConfirm';

jest.mock('#/core/navigation/navigationService');
jest.mock('#/core/navigation/selectActiveRouteName', () => ({ selectActiveRouteName: () => () => '' }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigationState: (read: (state: object) => unknown) =>
    read({ routes: ['RecyclingBag', 'CreateRecyclingBag', 'HouseholdMoveConfirm'].map((name) => ({ name })) }),
  useRoute: () => ({}),
}));
jest.useFakeTimers();

test('the screen leaves after two seconds, and "Done" waits until the packages have moved', async () => {
  let request: ReturnType<typeof HouseholdActions.moveHousehold> | undefined;
  const catchRequest: Middleware = () => (next) => (action) => {
    if ((action as typeof request)?.type === HouseholdActions.moveHousehold.type) request = action as typeof request;
    return next(action);
  };
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(catchRequest) });
  const data = { name: 'Family', color: '#285F3C', type: 'HOUSEHOLD', members: [] };
  store.dispatch(HouseholdActions.createHouseholdSuccess({ _id: 'home', data }));
  const notices = () => store.getState().appNotification.notifications;
  render(
    <Provider store={store}>
      <HouseholdMoveConfirm root="Dashboard" />
    </Provider>,
  );

  fireEvent.press(screen.getByText('Yes, move them'));
  expect(request?.data).toEqual({ groupId: 'home' });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(navigate).toHaveBeenCalledWith('Scanner');
  expect(back).toHaveBeenCalledWith(2);
  expect(notices()).toEqual([]);

  await act(async () => request?.resolve?.(undefined));
  expect(notices()).toMatchObject([{ message: 'Done' }]);
});
