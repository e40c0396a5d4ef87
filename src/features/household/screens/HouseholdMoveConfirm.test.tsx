import type { Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Refusal } from '#/api/rest/Refusal';
import { goBack, navigate, navigateAnotherStackWithParams, replace } from '#/core/navigation/navigationService';
import * as routes from '#/core/routes';
import { makeStore } from '#test/makeStore';
import { currentPath, move, press, start } from '#test/navigators';
import { HouseholdActions } from '../householdSlice';
import { HouseholdMoveConfirm } from './HouseholdMoveConfirm';

jest.useFakeTimers();
jest.mock('#/platform/lazyComponent');
jest.requireMock('#/platform/lazyComponent').drawn.HouseholdMoveConfirm = HouseholdMoveConfirm;

let request: ReturnType<typeof HouseholdActions.moveHousehold> | undefined;
const catchRequest: Middleware = () => (next) => (action) => {
  if ((action as typeof request)?.type === HouseholdActions.moveHousehold.type) request = action as typeof request;
  return next(action);
};

function startWithNewBag() {
  const store = makeStore({ middleware: catchRequest });
  const data = { name: 'Family', color: '#285F3C', type: 'HOUSEHOLD', members: [] };
  store.dispatch(HouseholdActions.createHouseholdSuccess({ _id: 'home', data }));
  start(routes.APP, { store });
  return store;
}

const { CREATE_RECYCLING_BAG, DASHBOARD, FETCHING_NEW_BAG, HOUSEHOLD_MOVE_CONFIRM, RECYCLING_BAG, SCANNER } = routes;
const create = (root?: string) => [
  () => navigate(CREATE_RECYCLING_BAG, { root }),
  () => navigate(FETCHING_NEW_BAG, { color: '', root }),
  () => replace(HOUSEHOLD_MOVE_CONFIRM, { root }),
];

test('the screen leaves after two seconds, and "Done" waits until the packages have moved', async () => {
  const store = startWithNewBag();
  const notices = () => store.getState().appNotification.notifications;
  move(() => navigate(RECYCLING_BAG), ...create());
  fireEvent.press(screen.getByText('Yes, move them'));
  expect(request?.data).toEqual({ groupId: 'home' });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(currentPath()).toBe('App/Scanner/ScannerInit,RecyclingBag');
  expect(notices()).toEqual([]);

  await act(async () => request?.resolve?.(undefined));
  expect(notices()).toMatchObject([{ message: 'Done' }]);
});

test('whose packages are refused at once still has the offer', async () => {
  startWithNewBag();
  move(() => navigate(RECYCLING_BAG), ...create());
  fireEvent.press(screen.getByText('Yes, move them'));
  await act(async () => request?.reject?.(new Refusal('No network')));
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(currentPath()).toMatch(/HouseholdMoveConfirm$/);
  fireEvent.press(screen.getByText('Yes, move them'));
  await act(async () => request?.resolve?.(undefined));
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(currentPath()).toBe('App/Scanner/ScannerInit,RecyclingBag');
});

test.each([
  ['Home, after other tabs', DASHBOARD, 'App/Scanner/ScannerInit,RecyclingBag'],
  ['the scanner', undefined, 'App/Scanner/ScannerInit'],
])('who has begun in %s ends where the new bag is', (_name, root, end) => {
  startWithNewBag();
  if (root) move(press('Rewards_tap'), press('Journey_tap'), press('Home_tap'));
  move(() => navigateAnotherStackWithParams(SCANNER, routes.SHARED_RECYCLING_BAGS, { root }), ...create(root));
  move(() => fireEvent.press(screen.getByText('No, keep them private')));
  expect(currentPath()).toBe(end);
  if (!root) return;
  move(goBack);
  expect(currentPath()).toBe('App/Dashboard/DashboardMain');
});
