import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { isBackground } from '#/core/app/appSelectors';
import { DeviceActions } from '#/core/device/deviceSlice';
import { useSelect } from '#/core/store/useSelect';
import { location, LOCATION_ERRORS, type Position } from '#/platform/location';
import type { MapPoint } from '#/platform/map/types';
import { selectBestFix } from '../../selectBestFix';

/** Milliseconds and metres. */
const FOLLOWING = { timeout: 5000, maximumAge: 4000, distanceFilter: 5, enableHighAccuracy: true };

/**
 * Follows the user while the screen is in front. Undefined until their place is known, null when the phone can't tell;
 * each new `attempt` asks it again.
 */
export function useUserPlace(isAllowed: boolean, attempt: number): MapPoint | null | undefined {
  const store = useStore<RootState>();
  const isAway = useSelect(isBackground);
  const isFollowed = useIsFocused() && isAllowed && !isAway;
  const [place, setPlace] = useState<MapPoint | null>();

  // While the screen leaves, it stays as it is. When it returns after a while, the user may be anywhere.
  const watch = isFollowed ? attempt : undefined;
  const [lastWatch, setLastWatch] = useState(watch);
  if (watch !== lastWatch) {
    setLastWatch(watch);
    const known = lastWatch === undefined ? selectBestFix()(store.getState())?.coords : place;
    if (isFollowed) setPlace(known ?? undefined);
  }

  useEffect(() => {
    if (!isFollowed) return;
    let loss: ReturnType<typeof setTimeout> | undefined;
    const hear = (fix?: Position) => {
      clearTimeout(loss);
      loss = undefined;
      const best = selectBestFix(fix)(store.getState());
      if (fix && best === fix) store.dispatch(DeviceActions.updateLocationSuccess(fix));
      setPlace(best?.coords ?? null);
    };
    const stop = location.watch(FOLLOWING, hear, ({ code }) => {
      if (loss) return; // Firefox goes on saying so
      hear();
      // A browser says so also when it has lost its position for a moment.
      if (code !== LOCATION_ERRORS.TIMEOUT) loss = setTimeout(setPlace, FOLLOWING.timeout, null);
    });
    return () => {
      clearTimeout(loss);
      stop();
    };
  }, [store, isFollowed, attempt]);

  return isAllowed ? place : undefined;
}
