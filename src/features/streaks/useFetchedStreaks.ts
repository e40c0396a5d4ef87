import { useEffect, useEffectEvent } from 'react';
import { selectIsShowStreaks } from '#/core/appInfo/accessLevels';
import { dayjs } from '#/core/dates/dayjs';
import { useThisMinute } from '#/core/dates/useToday';
import { useFetched, type Occasion } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { countOf } from './streakFacts';
import { selectActiveStreaks } from './streaksSelectors';
import { StreaksActions } from './streaksSlice';

/** How the streaks stand. One that has run out is fetched again: only the service knows what becomes of it. */
export function useFetchedStreaks(occasion?: Omit<Occasion, 'isOn'>) {
  const isOn = useSelect(selectIsShowStreaks);
  const fetched = useFetched(StreaksActions.getActiveStreaks, { ...occasion, isOn });

  const now = useThisMinute();
  const ends = useSelect(selectActiveStreaks).map((streak) => countOf(streak).expireAt);
  const over = ends.filter((end) => end && dayjs(end).valueOf() <= now).join();
  const renew = useEffectEvent(() => {
    if (over && isOn) fetched.onRetry();
  });
  useEffect(() => renew(), [over]);
  return fetched;
}
