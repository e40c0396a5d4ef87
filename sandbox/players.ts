import { clone, create } from '@bufbuild/protobuf';
import { inDays, mission, missionHistory, streaks } from './grpc/seed';
import {
  ActiveMissionSchema,
  MissionHistorySchema,
  MissionStatusEnum as Status,
  TreasureStatusEnum as ChestStatus,
  type ActiveMission,
  type MissionHistory,
} from './proto/tobrin/gamification/v1/mission_pb';
import { UserStreakSchema, type UserStreak } from './proto/tobrin/gamification/v1/streak_pb';
import { demoUser, veteranUser } from './seed/users';
import type { SandboxState } from './state';

/** Where a user stands in missions and streaks. */
export type Player = {
  mission: ActiveMission;
  /** Newest first, each with its chest. */
  pastMissions: MissionHistory[];
  streak: UserStreak;
  /** The streak's unopened chests. */
  streakChests: { inRow: number; expireDate: string }[];
};

export const CHEST = { xp: 10, points: 25 };

export function newMission(missionCounter: number): ActiveMission {
  const fresh = clone(ActiveMissionSchema, mission);
  const tasks = fresh.tasks.map((task) => ({ ...task, status: Status.PENDING, itemsAmount: 0 }));
  return { ...fresh, id: `mission-${missionCounter}`, missionCounter, expireDate: inDays(7), tasks };
}

export function recordOf(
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
    return recordOf(
      { ...won, tasks, status: Status.SUCCESS, achieveDate: inDays(-6 - age * 7) },
      { status: VETERANS_CHESTS[age] ?? ChestStatus.CLAIMED, expireDate: inDays(1 - age * 7) },
    );
  });

function newPlayer(id: number): Player {
  const streak = clone(UserStreakSchema, streaks[0]!);
  const common = { streak, streakChests: [] };
  if (id === demoUser.id) {
    return {
      ...common,
      mission: clone(ActiveMissionSchema, mission),
      pastMissions: missionHistory.map((one) => clone(MissionHistorySchema, one)),
    };
  }
  const isVeteran = id === veteranUser.id;
  Object.assign(streak.tasks[0]!, isVeteran ? { streakInRow: 44 } : { streakInRow: 0, streakExpireAt: '' });
  const pastMissions = isVeteran ? veteransMissions() : [];
  return { ...common, mission: newMission(pastMissions.length + 1), pastMissions };
}

export const playerOf = ({ players }: SandboxState, id: number) =>
  players.get(id) ?? players.set(id, newPlayer(id)).get(id)!;
