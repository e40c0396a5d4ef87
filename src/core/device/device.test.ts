import type { UnknownAction } from '@reduxjs/toolkit';
import { LOCATION_ERRORS, type LocationError } from '#/platform/location/types';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import { UserActions } from '../user/userSlice';
import * as select from './deviceSelectors';
import { DeviceActions } from './deviceSlice';

const fix = (timestamp?: number) =>
  DeviceActions.updateLocationSuccess({ coords: { latitude: 59.911491, longitude: 10.757933 }, timestamp });
const failure = (code: number): LocationError => ({ ...LOCATION_ERRORS, code, message: '' });

test('keeps the last 20 fixes, oldest first', () => {
  const state = stateAfter(...Array.from({ length: 21 }, (_, index) => fix(index + 1)));
  const report = select.selectLocationForReport()(state);
  expect(report).toHaveLength(20);
  expect(report[0]).toEqual({ lng: 10.757933, lat: 59.911491, timestamp: 2 });
  expect(state.device.location.countGetSuccess).toBe(21);
});

test('a fix without a time is kept but not counted', () => {
  const { location, locations } = stateAfter(fix(5), fix()).device;
  expect(location).toMatchObject({ countGetSuccess: 1, timestamp: undefined, updating: false });
  expect(locations).toHaveLength(2);
});

test('the service is away after "position unavailable" only, and until the next fix', () => {
  const isAvailable = (...actions: UnknownAction[]) => stateAfter(...actions).device.location.serviceAvailable;
  const unavailable = DeviceActions.updateLocationFail(failure(LOCATION_ERRORS.POSITION_UNAVAILABLE));
  expect(isAvailable(DeviceActions.updateLocationFail(failure(LOCATION_ERRORS.TIMEOUT)))).toBe(true);
  expect(isAvailable(unavailable)).toBe(false);
  expect(isAvailable(unavailable, fix(1))).toBe(true);
});

test('a set position replaces only the fields given', () => {
  const text = (...actions: UnknownAction[]) => select.selectLocationString()(stateAfter(...actions));
  expect(text()).toBeNull();
  expect(text(fix(1))).toBe('59.911491, 10.757933');
  expect(text(fix(1), DeviceActions.setLocation({ latitude: 60 }))).toBe('60, 10.757933');
  expect(text(fix(1), DeviceActions.setLocation({ latitude: 0 }))).toBeNull();
});

test('signing out forgets all but the permissions', () => {
  const state = stateAfter(
    fix(1),
    DeviceActions.turnOnTorch(),
    DeviceActions.setApp('BankId', true),
    DeviceActions.setPermission('location', 'denied'),
    DeviceActions.setPermissions({ camera: 'granted' }),
  );
  expect(select.isBankIdAvailable()(state)).toBe(true);
  expect(reduceFrom(state, UserActions.logout()).device).toEqual({
    ...stateAfter().device,
    permissions: { location: 'denied', camera: 'granted' },
  });
});
