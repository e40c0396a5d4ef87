import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { DeviceActions } from '#/core/device/deviceSlice';
import { location } from '#/platform/location';
import type { MapPoint } from '#/platform/map/types';
import { isOutdone } from '../../lastFix';

/** Milliseconds and metres. */
const FOLLOWING = { timeout: 5000, maximumAge: 4000, distanceFilter: 5, enableHighAccuracy: true };

/**
 * Follows the user while the screen is in front. Undefined until their place is known, null when the phone can't tell;
 * each new `attempt` asks it again.
 */
export function useUserPlace(isAllowed: boolean, attempt: number): MapPoint | null | undefined {
  const store = useStore<RootState>();
  const isFollowed = useIsFocused() && isAllowed;
  const [place, setPlace] = useState<MapPoint | null>();

  // While the screen leaves, it stays as it is. When it returns, the user may be anywhere.
  const watch = isFollowed ? attempt : undefined;
  const [lastWatch, setLastWatch] = useState(watch);
  if (watch !== lastWatch) {
    setLastWatch(watch);
    if (isFollowed) setPlace(lastWatch === undefined ? undefined : (place ?? undefined));
  }

  useEffect(() => {
    if (!isFollowed) return;
    return location.watch(
      FOLLOWING,
      (fix) => {
        if (!isOutdone(fix)(store.getState())) store.dispatch(DeviceActions.updateLocationSuccess(fix));
        setPlace(fix.coords);
      },
      () => setPlace(null),
    );
  }, [store, isFollowed, attempt]);

  return isAllowed ? place : undefined;
}
