import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { APP_BANKID_NAME } from '../limits';
import { createPropertySelectorCreator } from '../store/propertySelector';
import { shared } from '../store/shared';
import type { Coordinates } from './deviceSlice';

export const selectRoot = () => (state: RootState) => state.device;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectLocation = createPropertySelector('location');
export const selectLocations = createPropertySelector('locations');
export const isTorchIsOn = createPropertySelector('torchIsOn');
export const selectApps = createPropertySelector('apps');
export const selectPermissions = createPropertySelector('permissions');

const createLocationSelector = createPropertySelectorCreator(selectLocation);

export const isTrackingLocation = createLocationSelector('tracking');
export const isUpdatingLocation = createLocationSelector('updating');
export const selectCoordinates = createLocationSelector('coordinates');
export const selectTrackingFrequency = createLocationSelector('trackingFrequency');

export const selectLocationString = shared(() =>
  createSelector([selectCoordinates()], ({ latitude, longitude }) =>
    latitude && longitude ? `${latitude}, ${longitude}` : null,
  ),
);

/** A fix as problem reports carry it. */
export const toReportedFix = ({
  longitude,
  latitude,
  accuracy,
  altitude,
  timestamp,
}: Partial<Coordinates> & { timestamp?: number | Date }) => ({
  lng: longitude,
  lat: latitude,
  accuracy,
  altitude,
  timestamp,
});

export const selectLocationForReport = shared(() =>
  createSelector([selectLocations()], (locations) => locations.map(toReportedFix)),
);

export const isBankIdAvailable = shared(() => createSelector([selectApps()], (apps) => Boolean(apps[APP_BANKID_NAME])));
