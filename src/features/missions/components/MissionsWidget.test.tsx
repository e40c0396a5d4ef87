import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserActiveMissionResponse } from '#/api/proto/tobrin/gamification/v1/service';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { MissionsActions } from '../missionsSlice';
import { MissionsWidget } from './MissionsWidget';

jest.mock('#/core/appInfo/accessLevels', () => ({
  ...jest.requireActual<object>('#/core/appInfo/accessLevels'),
  selectIsShowMissions: () => () => true,
}));

const MINUTE = 60_000;

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const tooltip = () => screen.queryByText(/Your next mission/);
const wait = (milliseconds: number) => act(() => void jest.advanceTimersByTime(milliseconds));

function show({ isFirstRun = false } = {}) {
  const store = makeStore();
  const send = (action: UnknownAction) => act(() => void store.dispatch(action));
  if (!isFirstRun) send(AppSettingsActions.setCountry('SE'));
  renderIn(store, <MissionsWidget />);
  function fetch(id: string, missionValidation: object = { isMissionValid: true }, itemsAmount = 0) {
    send(MissionsActions.getActiveMissions());
    send(
      MissionsActions.getActiveMissionsSuccess(
        UserActiveMissionResponse.create({ activeMission: { id, tasks: [{ itemsAmount }] }, missionValidation }),
      ),
    );
  }
  return { store, fetch };
}

test('the tooltip shows for seven seconds, once for each mission', () => {
  const { fetch } = show();
  expect(tooltip()).toBeNull();
  fetch('one');
  wait(6999);
  expect(tooltip()).toHaveTextContent('Your next mission is ready');
  wait(1);
  fetch('one');
  expect(tooltip()).toBeNull();
  fetch('two', { nextMissionDate: new Date(2031, 2, 5, 12).toISOString() });
  expect(tooltip()).toHaveTextContent('Your next mission unlocks Wednesday, Mar 5');
});

test('the next mission is asked for as soon as it opens', () => {
  const { store, fetch } = show();
  const opening = Date.now() + 5 * MINUTE;
  fetch('one', { nextMissionDate: new Date(opening).toISOString() });
  wait(4 * MINUTE);
  expect(store.getState().missions.loading).toBe(false);
  wait(2 * MINUTE);
  expect(store.getState().missions.loading).toBe(true);
});

test('a mission that has begun is no news', () => {
  show().fetch('one', { isMissionValid: true }, 1);
  expect(tooltip()).toBeNull();
});

test('a press on the tooltip trades it for the sheet', () => {
  const { store, fetch } = show();
  fetch('one');
  fireEvent.press(tooltip()!);
  expect(tooltip()).toBeNull();
  expect(store.getState().missions.showMissionBottomSheet).toBe(true);
});

test('the first run has no tooltip', () => {
  show({ isFirstRun: true }).fetch('one');
  expect(tooltip()).toBeNull();
});
