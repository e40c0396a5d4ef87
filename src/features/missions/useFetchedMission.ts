import { selectIsShowMissions } from '#/core/appInfo/accessLevels';
import type { FetchConditions } from '#/core/store/useFetched';
import { useRefetchedAt } from '#/core/store/useRefetchedAt';
import { useSelect } from '#/core/store/useSelect';
import { selectActiveMission, selectMissionValidation } from './missionsSelectors';
import { MissionsActions } from './missionsSlice';

/** The active mission until it ends or, while the user waits for the next one, until that opens. */
export function useFetchedMission(occasion?: Omit<FetchConditions, 'isOn'>) {
  const isOn = useSelect(selectIsShowMissions);
  const mission = useSelect(selectActiveMission);
  const { isMissionValid, nextMissionDate } = useSelect(selectMissionValidation) ?? {};
  const end = isMissionValid ? mission?.expireDate : nextMissionDate;
  return useRefetchedAt([end], MissionsActions.getActiveMissions, { ...occasion, isOn });
}
