import { AppTrophyNotificationActions, appTrophyNotificationReducer } from './appTrophyNotificationSlice';

const { addTrophyNotification, removeTrophyNotification } = AppTrophyNotificationActions;

test('a trophy keeps its own id, and only that one removes it', () => {
  jest.useFakeTimers({ now: 1000 });
  const state = [{ id: '7' }, { id: 7 }, { id: 0 }, {}]
    .map(addTrophyNotification)
    .reduce(appTrophyNotificationReducer, undefined)!;
  jest.useRealTimers();
  const ids = (left = state) => left.trophyNotifications.map(({ id }) => id);
  expect(ids()).toEqual(['7', 7, 1000, 1000]);
  expect(ids(appTrophyNotificationReducer(state, removeTrophyNotification(7)))).toEqual(['7', 1000, 1000]);
  expect(ids(appTrophyNotificationReducer(state, removeTrophyNotification(1000)))).toEqual(['7', 7]);
});
