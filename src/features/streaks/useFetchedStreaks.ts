import { selectIsShowStreaks } from '#/core/appInfo/accessLevels';
import type { FetchConditions } from '#/core/store/useFetched';
import { useRefetchedAt } from '#/core/store/useRefetchedAt';
import { useSelect } from '#/core/store/useSelect';
import { progressOf } from './streakFacts';
import { selectActiveStreaks } from './streaksSelectors';
import { StreaksActions } from './streaksSlice';

/** How the streaks stand, until one runs out. */
export function useFetchedStreaks(occasion?: Omit<FetchConditions, 'isOn'>) {
  const isOn = useSelect(selectIsShowStreaks);
  const ends = useSelect(selectActiveStreaks).map((streak) => progressOf(streak).expireAt);
  return useRefetchedAt(ends, StreaksActions.getActiveStreaks, { ...occasion, isOn });
}
