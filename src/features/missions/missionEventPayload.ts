import type { MissionsState } from './missionsSlice';

/** What analytics is told of the active mission. */
export const missionEventPayload = (mission: MissionsState['activeMission'], isLocked: boolean) => ({
  missionId: mission?.id,
  rewards: mission?.rewards,
  isLocked,
  status: mission?.status,
  missionCounter: mission?.missionCounter,
});
