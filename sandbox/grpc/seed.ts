import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { LevelSchema, type RewardSchema } from '../proto/tobrin/gamification/v1/level_pb';
import {
  MissionStatusEnum,
  TaskTypeEnum,
  TreasureStatusEnum,
  ActiveMissionSchema,
  MissionHistorySchema,
  type TaskSchema,
} from '../proto/tobrin/gamification/v1/mission_pb';
import { UserStreakSchema } from '../proto/tobrin/gamification/v1/streak_pb';
import { markets } from '../seed/markets';

const all = <Schema extends DescMessage>(schema: Schema, records: MessageInitShape<Schema>[]) =>
  records.map((record) => create(schema, record));

/** An amount that counts in every market. */
const reward = (amounts: MessageInitShape<typeof RewardSchema>) => ({ ...amounts, countryCode: Object.keys(markets) });

export const DAY = 24 * 60 * 60 * 1000;

export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

const STEPS = [0, 40, 60, 100, 150, 250, 400, 600, 1000, 1500, 2000, 2500, 3000, 4000, 5000];

/** `goal` is the step from the level before, in XP. */
export const levels = all(
  LevelSchema,
  STEPS.map((goal, level) => ({
    level,
    goal,
    totalGoal: STEPS.slice(0, level + 1).reduce((sum, step) => sum + step),
    rewards: [reward({ points: level * 10 })],
  })),
);

const task = (
  id: string,
  title: string,
  type: TaskTypeEnum,
  value: number,
  extra: MessageInitShape<typeof TaskSchema>['extra'] = {},
) => ({ taskId: id, task: { id, systemId: id.toUpperCase(), isActive: true, title, type, value, extra } });

export const mission = create(ActiveMissionSchema, {
  id: 'mission-4',
  missionCounter: 4,
  expireDate: inDays(5),
  status: MissionStatusEnum.IN_PROGRESS,
  rewards: [reward({ xp: 50, points: 20 })],
  tasks: [
    {
      ...task('scan_5', 'Scan 5 packages', TaskTypeEnum.SCAN_X_ITEMS, 5),
      status: MissionStatusEnum.IN_PROGRESS,
      itemsAmount: 2,
    },
    task('recycle_glass', 'Scan a glass jar', TaskTypeEnum.SCAN_Y_MATERIAL, 1, { materialId: ['glass'] }),
  ],
});

export const missionHistory = all(MissionHistorySchema, [
  {
    id: 'mission-3',
    mission: {
      id: 'mission-3',
      missionCounter: 3,
      achieveDate: inDays(-12),
      status: MissionStatusEnum.SUCCESS,
      rewards: [reward({ xp: 40 })],
      tasks: [
        {
          ...task('scan_4', 'Scan 4 packages', TaskTypeEnum.SCAN_X_ITEMS, 4),
          status: MissionStatusEnum.SUCCESS,
          itemsAmount: 4,
        },
      ],
    },
    treasure: {
      treasureId: 'treasure-3',
      achieveDate: inDays(-12),
      expireDate: inDays(2),
      userMissionId: 'mission-3',
      status: TreasureStatusEnum.CLAIMED,
      reward: { xp: 10, points: 25 },
    },
  },
  {
    id: 'mission-2',
    mission: {
      id: 'mission-2',
      missionCounter: 2,
      expireDate: inDays(-20),
      status: MissionStatusEnum.FAILED,
      tasks: [
        {
          ...task('scan_3', 'Scan 3 packages', TaskTypeEnum.SCAN_X_ITEMS, 3),
          status: MissionStatusEnum.FAILED,
          itemsAmount: 1,
        },
      ],
      meta: { timestamp: { createdAt: inDays(-27), updatedAt: inDays(-20) } },
    },
  },
]);

export const streaks = all(UserStreakSchema, [
  {
    id: 'streak-daily',
    status: MissionStatusEnum.IN_PROGRESS,
    streak: {
      id: 'daily',
      type: 'SCAN_DAILY',
      systemId: 'STREAK_SCAN_DAILY',
      rewards: [reward({ points: 15 })],
      rewardsPerTime: [reward({ xp: 5 })],
      textType: 'Scan every day',
      textNoActiveStreak: 'No streak yet',
      textNoActiveStreakStartInfo: 'Scan a package today to begin one.',
      textStreakAfterXTime: 'Drop off your packages to open the treasure.',
      textBsTreasureHeader: 'A treasure every five days',
      textBsTreasureText: 'Scan at least one package on five days in a row.',
      textOverlayTitle: 'days in a row',
      textActiveStreakSingle: 'day in a row',
      textActiveStreakPlural: 'days in a row',
    },
    tasks: [
      {
        ...task('scan_daily', 'Scan a package a day', TaskTypeEnum.SCAN_X_TIME_IN_ROW, 1, { rewardsAfterXTimes: 5 }),
        status: MissionStatusEnum.IN_PROGRESS,
        streakInRow: 3,
        streakStartedAt: inDays(-3),
        streakExpireAt: inDays(1),
      },
    ],
  },
]);
