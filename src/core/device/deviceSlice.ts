import type { Reducer } from '@reduxjs/toolkit';
import { deviceFacts } from '#/platform/deviceFacts';
import type { LocationError, Position } from '#/platform/location/types';
import type { PermissionStatus } from '#/platform/permissions/types';
import { LTF_FAST } from '../limits';
import { actionSet } from '../store/actionSet';
import { on, setFields, sliceReducer } from '../store/sliceReducer';
import { UserActions } from '../user/userSlice';

/** Each field is null where the phone doesn't know it. */
export type Coordinates = Record<keyof Position['coords'], number | null>;

export type LocationFix = Partial<Coordinates> & { timestamp?: number };

/** A permission service's name. */
export type PermissionServiceName = 'camera' | 'cameraRoll' | 'location' | 'pushNotification' | 'appTracking';
type Permissions = Partial<Record<PermissionServiceName, PermissionStatus>>;

const KEPT_LOCATIONS = 20;

const defaults = {
  os: deviceFacts.os as string,
  grpcStatusCheck: false,
  location: {
    countGetSuccess: 0,
    tracking: false,
    trackingFrequency: LTF_FAST,
    updating: false,
    serviceAvailable: true,
    coordinates: {
      latitude: null,
      longitude: null,
      altitude: 0,
      accuracy: 0,
      altitudeAccuracy: 0,
      heading: 0,
      speed: 0,
    } as Coordinates,
    timestamp: 0 as number | undefined,
  },
  /** The last fixes, oldest first. */
  locations: [] as LocationFix[],
  torchIsOn: false,
  /** Other apps known to be on the phone. */
  apps: {} as Record<string, unknown>,
};

export type DeviceState = typeof defaults & { permissions: Permissions };

/** Everything but what `base` alone holds starts anew. */
export const getInitialState = <Base extends object>(base?: Base) => ({ ...(base as Base), ...defaults });

export const { actions: DeviceActions, types: DeviceTypes } = actionSet('Device/', {
  startLocationTracking: () => ({}),
  updateLocation: (options?: { forceUpdate?: boolean; highAccuracy?: boolean }) => ({ ...options }),
  updateLocationSuccess: (location: { coords: Partial<Coordinates>; timestamp?: number }) => ({ location }),
  updateLocationFail: (error: LocationError) => ({ error }),
  updateLocationError: (error?: unknown) => ({ error }),
  stopLocationTracking: () => ({}),
  setLocation: (coordinates?: Partial<Coordinates>, timestamp?: number) => ({ coordinates, timestamp }),
  setTrackingFrequency: (value: number) => ({ value }),
  turnOnTorch: () => ({}),
  turnOffTorch: () => ({}),
  toggleTorch: () => ({}),
  setApp: (name: string, value: unknown) => ({ name, value }),
  setPermission: (permission: PermissionServiceName, status: PermissionStatus) => ({ permission, status }),
  setPermissions: (permissions: Permissions) => ({ permissions }),
});

const setLocation =
  (values: Partial<DeviceState['location']>) =>
  ({ location }: DeviceState) =>
    void Object.assign(location, values);

export const deviceReducer: Reducer<DeviceState> = sliceReducer<DeviceState>(
  getInitialState({ permissions: {} }),
  on(DeviceActions.startLocationTracking, setLocation({ tracking: true })),
  on(DeviceActions.stopLocationTracking, setLocation({ tracking: false })),
  on(DeviceActions.setTrackingFrequency, ({ location }, { value }) => {
    location.trackingFrequency = value;
  }),
  on(DeviceActions.updateLocation, setLocation({ updating: true })),
  on(DeviceActions.updateLocationSuccess, ({ location, locations }, { location: { coords, timestamp } }) => {
    if (timestamp) location.countGetSuccess += 1;
    location.updating = false;
    location.serviceAvailable = true;
    Object.assign(location.coordinates, coords);
    location.timestamp = timestamp;
    locations.push({ ...coords, timestamp });
    if (locations.length > KEPT_LOCATIONS) locations.shift();
  }),
  on(DeviceActions.updateLocationFail, ({ location }, { error }) => {
    location.updating = false;
    if (error.code === error.POSITION_UNAVAILABLE) location.serviceAvailable = false;
  }),
  on(DeviceActions.updateLocationError, setLocation({ updating: false })),
  on(DeviceActions.setLocation, ({ location }, { coordinates, timestamp = 0 }) => {
    Object.assign(location.coordinates, coordinates);
    location.timestamp = timestamp;
  }),
  on(DeviceActions.turnOnTorch, setFields({ torchIsOn: true })),
  on(DeviceActions.turnOffTorch, setFields({ torchIsOn: false })),
  on(DeviceActions.toggleTorch, (state) => {
    state.torchIsOn = !state.torchIsOn;
  }),
  on(DeviceActions.setApp, ({ apps }, { name, value }) => {
    apps[name] = value;
  }),
  on(DeviceActions.setPermission, ({ permissions }, { permission, status }) => {
    permissions[permission] = status;
  }),
  on(DeviceActions.setPermissions, (state, { permissions }) => {
    Object.assign(state.permissions, permissions);
  }),
  on(UserActions.logout, (state) => getInitialState(state)),
);
