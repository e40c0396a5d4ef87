import {
  AppErrorNotificationActions,
  appErrorNotificationReducer,
} from '../appErrorNotification/appErrorNotificationSlice';
import { UserActions } from '../user/userSlice';
import { AppNotificationActions, appNotificationReducer } from './appNotificationSlice';

const { addNotification, removeNotification, clearNotification } = AppNotificationActions;

beforeEach(() => jest.useFakeTimers({ now: 1000 }));
afterEach(() => jest.useRealTimers());

test('notices queue up, are hidden, and then leave', () => {
  let state = appNotificationReducer(undefined, addNotification({ message: 'Photo updated' }));
  jest.setSystemTime(2000);
  state = appNotificationReducer(state, addNotification({ message: 'Coupon added', icon: 'check' }));
  const second = { id: 2000, visible: true, message: 'Coupon added', icon: 'check' };
  expect(state.notifications).toEqual([{ id: 1000, visible: true, message: 'Photo updated' }, second]);

  state = appNotificationReducer(state, removeNotification(1000));
  expect(state.notifications).toEqual([{ id: 1000, visible: false, message: 'Photo updated' }, second]);
  expect(appNotificationReducer(state, clearNotification(1000)).notifications).toEqual([second]);
  expect(appNotificationReducer(state, clearNotification(1)).notifications).toEqual(state.notifications);
});

test('a notice that comes again takes the place of its earlier self, unless it leads elsewhere', () => {
  const told = [
    { message: 'Please wait a while.' },
    { message: 'Coupon activated', link: 'redeemed-coupon?id=1' },
    { message: 'Please wait a while.' },
    { message: 'Coupon activated', link: 'redeemed-coupon?id=2' },
  ];
  const { notifications } = told.map((notice) => addNotification(notice)).reduce(appNotificationReducer, undefined)!;
  expect(notifications).toMatchObject(told.slice(1));
});

test('the next user of the phone reads none of the last one’s notices and failures', () => {
  const state = appNotificationReducer(undefined, addNotification({ message: 'Your password has been updated.' }));
  expect(appNotificationReducer(state, UserActions.logout()).notifications).toEqual([]);
  const failure = { title: 'Something went wrong', body: 'We could not add your bank account.' };
  const failed = appErrorNotificationReducer(undefined, AppErrorNotificationActions.addErrorNotification(failure));
  expect(appErrorNotificationReducer(failed, UserActions.logout()).notifications).toEqual([]);
});
