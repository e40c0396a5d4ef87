import { call } from 'typed-redux-saga';
import { deviceInfo } from '#/services/deviceInfo';
import { getUserGeoInfoByCoords, getUserGeoInfoByIP } from '#/services/geolocation/userGeoInfo';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { getLocation } from './getLocation';
import type { ScanRequest } from './scanRequest';

/** Each call gives the milliseconds since the one before. */
export function startLaps() {
  let start = Date.now();
  return () => {
    const lap = Date.now() - start;
    start += lap;
    return lap;
  };
}

const mayLocate = () =>
  LocationPermissionsService.check().then(
    (status) => status === PermissionStatus.GRANTED,
    () => false,
  );

const NOWHERE = { lat: '0', lng: '0' };

/** What the service is told of a scan, with the time that each step took. */
export function* describeScan(request: ScanRequest) {
  const { items, token, type, location: given, groupId, isImageRecycling: _, code_type: _label, ...rest } = request;
  const lap = startLaps();
  const isAllowed = yield* call(mayLocate);
  const permissionEnd = lap();
  const found = !given && isAllowed ? yield* call(getLocation) : null;
  const locationEnd = !given && isAllowed ? lap() : null;
  const location = given ?? found;
  const geoInfo = location
    ? yield* call(getUserGeoInfoByCoords, location.coords.lat, location.coords.lng)
    : { ...(yield* call(getUserGeoInfoByIP)), ...NOWHERE };

  return {
    body: {
      items,
      token,
      type,
      ...rest,
      deviceUID: deviceInfo.deviceUID,
      app_version: deviceInfo.app_version,
      ...(groupId && { groupId }),
      geoInfo,
      location: location ?? { coords: NOWHERE },
    },
    metrics: { permissionEnd, locationEnd, geoInfoEnd: lap() },
  };
}
