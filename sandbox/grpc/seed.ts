import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { inDays } from '../days';
import { LevelSchema, type RewardSchema } from '../proto/tobrin/gamification/v1/level_pb';
import {
  MissionStatusEnum,
  TaskTypeEnum,
  TreasureStatusEnum,
  ActiveMissionSchema,
  MissionHistorySchema,
  type TaskSchema,
} from '../proto/tobrin/gamification/v1/mission_pb';
import { UserStreakSchema, type StreakSchema } from '../proto/tobrin/gamification/v1/streak_pb';
import { markets } from '../seed/markets';

const all = <Schema extends DescMessage>(schema: Schema, records: MessageInitShape<Schema>[]) =>
  records.map((record) => create(schema, record));

/** An amount that counts in every market. */
const reward = (amounts: MessageInitShape<typeof RewardSchema>) => ({ ...amounts, countryCode: Object.keys(markets) });

export const CHEST = { xp: 10, points: 25 };

const STEPS = [0, 40, 40, 100, 170, 250, 400, 600, 1000, 1500, 2000, 2500, 3000, 4000, 5000];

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

const scans = (count: number) => task(`scan_${count}`, `Scan ${count} packages`, TaskTypeEnum.SCAN_X_ITEMS, count);

const scansOf = (material: string, title: string, count = 1) =>
  task(`scan_${material}`, title, TaskTypeEnum.SCAN_Y_MATERIAL, count, { materialId: [material] });

/** Missions take these in turn. */
const TASK_SETS = [
  [scans(6), scansOf('carton', 'Scan 2 cartons', 2), scansOf('metal', 'Scan a tin')],
  [scans(5), scansOf('glass', 'Scan a glass jar')],
  [scans(4), scansOf('plastic', 'Scan 2 plastic packages', 2)],
];

/** Its Coins lie in its chest. */
export const newMission = (missionCounter: number) =>
  create(ActiveMissionSchema, {
    id: `mission-${missionCounter}`,
    missionCounter,
    expireDate: inDays(7),
    status: MissionStatusEnum.IN_PROGRESS,
    rewards: [reward({ xp: 50, points: CHEST.points })],
    tasks: TASK_SETS[missionCounter % TASK_SETS.length],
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
      reward: CHEST,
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

type StreakKind = {
  /** Days until it counts again, and until it breaks. */
  waits: number;
  lasts: number;
  /** How its chests name it. */
  chestType: string;
  task: ReturnType<typeof task>;
  streak: MessageInitShape<typeof StreakSchema>;
};

const pictures = (name: string) => ({
  activeImage: { source: `/pictures/streak-${name}.png` },
  inActiveImage: { source: `/pictures/streak-${name}-grey.png` },
});

const counted = (one: string, many: string) => ({
  rewards: [reward({ points: 15 })],
  textNoActiveStreak: 'No streak yet',
  textStreakAfterXTime: 'Treasures open when you drop off your packages.',
  textOverlayTitle: `${many} in a row`,
  textActiveStreakSingle: `${one} in a row`,
  textActiveStreakPlural: `${many} in a row`,
});

export const streakKinds = {
  SCAN_DAILY: {
    waits: 1,
    lasts: 2,
    chestType: 'SCAN_DAILY',
    task: task('scan_daily', 'Scan a package a day', TaskTypeEnum.SCAN_X_TIME_IN_ROW, 1, { rewardsAfterXTimes: 5 }),
    streak: {
      ...counted('day', 'days'),
      textType: 'Scan every day',
      textNoActiveStreakStartInfo: 'Scan a package today to begin one.',
      textBsTreasureHeader: 'A treasure every five days',
      textBsTreasureText: 'Scan at least one package on five days in a row.',
    },
  },
  RECYCLE: {
    waits: 7,
    lasts: 14,
    chestType: 'RECYCLE',
    task: task('recycle_weekly', 'One drop-off a week', TaskTypeEnum.RECYCLE_X_TIME_IN_X_PERIOD_IN_ROW, 1, {
      rewardsAfterXTimes: 3,
    }),
    streak: {
      ...counted('week', 'weeks'),
      ...pictures('weeks'),
      textType: 'Recycle every week',
      textNoActiveStreakStartInfo: 'Take a package to a station to begin one.',
      textBsTreasureHeader: 'A treasure every three weeks',
      textBsTreasureText: 'Go to a station in three weeks in a row.',
    },
  },
  MISSION: {
    waits: 1,
    lasts: 8,
    chestType: 'MISSIONS',
    task: task('mission_in_row', 'Complete a mission', TaskTypeEnum.MISSION_X_TIME_IN_ROW, 1, {
      rewardsAfterXTimes: 3,
    }),
    streak: {
      ...counted('mission', 'missions'),
      ...pictures('missions'),
      textType: 'Complete every mission',
      textNoActiveStreakStartInfo: 'Complete your mission to begin one.',
      textBsTreasureHeader: 'A treasure every three missions',
      textBsTreasureText: 'Complete three missions without missing one.',
    },
  },
} satisfies Record<string, StreakKind>;

export type StreakType = keyof typeof streakKinds;

/** A streak that waits to be kept. */
export function newStreak(type: StreakType, streakInRow = 0, daysLeft = 1) {
  const { task, streak } = streakKinds[type];
  const status = MissionStatusEnum.IN_PROGRESS;
  return create(UserStreakSchema, {
    id: `streak-${type}`,
    status,
    streak: { ...streak, id: type, type, systemId: `STREAK_${type}` },
    tasks: [{ ...task, status, streakInRow, streakExpireAt: streakInRow ? inDays(daysLeft) : '' }],
  });
}
