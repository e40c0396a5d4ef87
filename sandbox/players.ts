import { clone, create } from '@bufbuild/protobuf';
import { inDays } from './days';
import { CHEST, missionHistory, newMission, newStreak, type StreakType } from './grpc/seed';
import {
  MissionHistorySchema,
  MissionStatusEnum as Status,
  TreasureStatusEnum as ChestStatus,
  type ActiveMission,
  type MissionHistory,
} from './proto/tobrin/gamification/v1/mission_pb';
import type { UserStreak } from './proto/tobrin/gamification/v1/streak_pb';
import { demoUser, veteranUser } from './seed/users';
import type { SandboxState } from './state';

/** Where a user stands in missions and streaks. */
export type Player = {
  mission: ActiveMission;
  /** Newest first, each with its chest. */
  pastMissions: MissionHistory[];
  /** When the mission was completed with another account, if it was. */
  otherAccountSince: string;
  streaks: Record<StreakType, UserStreak>;
  /** The streaks' unopened chests. */
  streakChests: { type: StreakType; inRow: number; expireDate: string }[];
};

export function toMissionRecord(
  { $typeName: _type, meta: _meta, ...ended }: ActiveMission,
  chest?: { status: ChestStatus; expireDate: string },
  updatedAt = ended.achieveDate,
) {
  const treasure = chest && { ...chest, treasureId: `treasure-${ended.missionCounter}`, reward: CHEST };
  return create(MissionHistorySchema, {
    id: ended.id,
    mission: { ...ended, meta: { timestamp: { updatedAt } } },
    treasure,
  });
}

const VETERANS_CHESTS = [ChestStatus.LOCKED, ChestStatus.CLAIMED, ChestStatus.EXPIRED];

const veteransMissions = () =>
  Array.from({ length: 11 }, (_, age) => {
    const won = newMission(11 - age);
    const tasks = won.tasks.map((one) => ({ ...one, status: Status.SUCCESS, itemsAmount: one.task?.value ?? 0 }));
    return toMissionRecord(
      { ...won, tasks, status: Status.SUCCESS, achieveDate: inDays(-6 - age * 7) },
      { status: VETERANS_CHESTS[age] ?? ChestStatus.CLAIMED, expireDate: inDays(1 - age * 7) },
    );
  });

function newPlayer(id: number): Player {
  const streaks = (days = 0, weeks = 0, missions = 0, dayLeft = 1) => ({
    SCAN_DAILY: newStreak('SCAN_DAILY', days, dayLeft),
    RECYCLE: newStreak('RECYCLE', weeks, 4),
    MISSION: newStreak('MISSION', missions, 7),
  });
  const fresh = {
    mission: newMission(1),
    pastMissions: [],
    streaks: streaks(),
    streakChests: [],
    otherAccountSince: '',
  };
  if (id === veteranUser.id) {
    return { ...fresh, mission: newMission(12), pastMissions: veteransMissions(), streaks: streaks(44, 13, 11, 0.4) };
  }
  if (id !== demoUser.id) return fresh;

  const mission = newMission(4);
  Object.assign(mission.tasks[0]!, { status: Status.IN_PROGRESS, itemsAmount: 2 });
  const pastMissions = missionHistory.map((one) => clone(MissionHistorySchema, one));
  return { ...fresh, mission, pastMissions, streaks: streaks(3, 4, 1) };
}

export const playerOf = ({ players }: SandboxState, id: number) =>
  players.get(id) ?? players.set(id, newPlayer(id)).get(id)!;
