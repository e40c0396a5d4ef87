import { call, put, select } from 'typed-redux-saga';
import { ANDROID_LOCATION_CACHE_INTERVAL } from '#/core/limits';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { getUserLocation } from '#/services/geolocation/getUserLocation';
import { selectLocationUpdateTime, selectStoredLocation } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';
import type { ScanLocation } from './scanRequest';

/** A scan needs no exact place, but a quick one. */
const QUICK_FIX = { timeout: 1000, maximumAge: 180000, enableHighAccuracy: false };

const MINUTE = 60000;

export const isLocationOutdated = (updateTime: number, now: number, minutes: number): boolean =>
  !updateTime || !now || !minutes || now - updateTime > minutes * MINUTE;

/** Where a package is scanned or dropped off, as it was some minutes ago at most; null when nobody knows. */
export function* getLocation() {
  const now = Date.now();
  const stored = yield* select(selectStoredLocation());
  const updateTime = yield* select(selectLocationUpdateTime());
  if (stored && !isLocationOutdated(updateTime, now, ANDROID_LOCATION_CACHE_INTERVAL)) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_USED_FETCHED_LOCATION, { location: stored });
    return stored;
  }

  const fix = yield* call(() => getUserLocation(QUICK_FIX).catch(() => null));
  if (!fix?.coords.latitude || !fix.coords.longitude) return null;
  const location: ScanLocation = { coords: { lat: fix.coords.latitude, lng: fix.coords.longitude } };
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_UPDATE_LOCATION, { location });
  yield* put(ScannerActions2.setLocationUpdateTime(now));
  yield* put(ScannerActions2.setStoredLocation(location));
  return location;
}
