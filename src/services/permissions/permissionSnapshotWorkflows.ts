import { call, put, select } from 'typed-redux-saga';
import { selectPrevAppState } from '#/core/app/appSelectors';
import { AppActions, appState } from '#/core/app/appSlice';
import { DeviceActions } from '#/core/device/deviceSlice';
import { every, onceAtStart, outlivingLogout } from '#/core/workflow/watch';
import { getDevicePermissionsInfo } from './getDevicePermissionsInfo';

export function* checkPermissions() {
  try {
    yield* put(DeviceActions.setPermissions(yield* call(getDevicePermissionsInfo)));
  } catch {
    // What is known so far stays.
  }
}

/** The user may have been in the phone's settings. */
export function* appStateIsActive() {
  if ((yield* select(selectPrevAppState())) === appState.BACKGROUND) yield* checkPermissions();
}

export const permissionSnapshotWatchers = () => [
  onceAtStart(checkPermissions),
  outlivingLogout(every(AppActions.stateIsActive, appStateIsActive)),
];
