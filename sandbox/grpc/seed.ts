import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import {
  ChallengePayload_ChallengeStatusEnum,
  ChallengeHistorySchema,
  ChallengePayloadSchema,
} from '../proto/tobrin/gamification/v1/challenge_pb';
import { LevelSchema, type RewardSchema } from '../proto/tobrin/gamification/v1/level_pb';
import {
  Lottery_LotteryPayoutHandlerEnum,
  Lottery_LotteryPrizeTypeEnum,
  LotteryHistory_LotteryPayoutHandlerEnum,
  LotteryHistory_LotteryPrizeTypeEnum,
  LotteryHistory_LotteryStatusEnum,
  LotteryHistorySchema,
  LotterySchema,
} from '../proto/tobrin/gamification/v1/lottery_pb';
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

/** Days are counted from the start of the sandbox. */
const inDays = (days: number) => new Date(Date.now() + days * 24 * 60 * 60 * 1000).toISOString();

const STEPS = [0, 40, 60, 100, 150, 250, 400, 600, 1000, 1500];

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
      status: TreasureStatusEnum.LOCKED,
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

const category = { id: 'everyday', name: 'Everyday recycling', order: 1 };

export const challenges = all(ChallengePayloadSchema, [
  {
    id: 'challenge-cans',
    systemId: 'CANS_10',
    name: 'Ten cans',
    description: 'Recycle ten metal packages',
    fullDescription: 'Metal can be melted down again and again. Drop off ten cans to complete this challenge.',
    unlockExtraDescription: 'Ten cans are on their way to become new ones.',
    trophyType: 'package_challenge',
    category,
    order: '1',
    goal: 10,
    itemsAmount: 4,
    status: ChallengePayload_ChallengeStatusEnum.STATUS_IN_PROGRESS,
    startDate: inDays(-2),
    endDate: inDays(28),
    checkDate: true,
    isActive: true,
    showInList: true,
    showInUserTrophies: true,
    hasReward: true,
    reward: reward({ points: 50, xp: 20 }),
    rewards: [reward({ points: 50, xp: 20 })],
    extraInfo: { challengeStatus: 'IN_PROGRESS', result: 4 },
  },
  {
    id: 'challenge-levels',
    systemId: 'CARTONS',
    name: 'Carton collector',
    description: 'Recycle cartons, level by level',
    trophyType: 'level_based',
    category,
    order: '2',
    goal: 25,
    startDate: inDays(-60),
    isActive: true,
    showInList: true,
    showInRewardPage: true,
    hasReward: true,
    levels: 2,
    levelsData: [
      { level: 1, name: 'Beginner', description: '5 cartons', goal: 5, hasReward: true, price: reward({ points: 10 }) },
      { level: 2, name: 'Collector', description: '25 cartons', goal: 25, hasReward: true, price: reward({ cash: 5 }) },
    ],
    extraInfo: { challengeStatus: 'IN_PROGRESS', level: 1, result: 7, achievedAtLevel0: inDays(-14) },
  },
]);

export const challengesHistory = all(ChallengeHistorySchema, [
  {
    id: 'challenge-first',
    systemId: 'FIRST_DROP_OFF',
    name: 'First drop-off',
    image: { source: '/pictures/trophy-first.png' },
    description: 'You have found the way to a station',
    trophyType: 'package_challenge',
    category,
    goal: 1,
    achievedAt: inDays(-34),
    isActive: true,
    showInUserTrophies: true,
    hasReward: true,
    reward: reward({ points: 10 }),
    extraInfo: { challengeStatus: 'SUCCESS', result: 1, achievedAt: inDays(-34) },
  },
]);

export const lotteries = all(LotterySchema, [
  {
    id: 'lottery-spring',
    order: 3,
    systemId: 'CARTON_LOTTERY',
    subSystemId: 'CARTON_LOTTERY_SPRING',
    name: 'Carton lottery',
    description: 'One ticket for each Havrik package',
    fullDescription: 'Every Havrik package that you drop off is a ticket. The draw takes place after the last day.',
    category,
    startDate: inDays(-1),
    endDate: inDays(20),
    isActive: true,
    payoutHandler: Lottery_LotteryPayoutHandlerEnum.AUTOMATIC,
    prizeType: Lottery_LotteryPrizeTypeEnum.CASH,
    actions: 1,
    actionsData: [
      {
        action: 1,
        reward: reward({ tickets: 1 }),
        task: { type: TaskTypeEnum.RECYCLE_ONE_ITEM, extra: { brands: ['havrik'] } },
      },
    ],
    prizes: 2,
    prizesData: [
      { level: 1, winners: 1, prize: { cash: 500 } },
      { level: 2, winners: 10, prize: { points: 200 } },
    ],
    participants: 128,
    pendingTicketsPerItem: 1,
    targetBrandId: 'havrik',
  },
]);

const drawn = {
  order: 1,
  status: LotteryHistory_LotteryStatusEnum.DONE,
  category,
  startDate: inDays(-50),
  endDate: inDays(-10),
  participants: 96,
  userTickets: 4,
};

/** Both are won by whoever asks: one prize is paid out at once, the other is sent by post. */
export const lotteriesHistory = all(LotteryHistorySchema, [
  {
    ...drawn,
    id: 'lottery-autumn',
    name: 'Autumn lottery',
    payoutHandler: LotteryHistory_LotteryPayoutHandlerEnum.AUTOMATIC,
    prizeType: LotteryHistory_LotteryPrizeTypeEnum.POINTS,
    prizesData: [{ level: 2, winners: 5, isWinner: true, prize: { points: 200 } }],
  },
  {
    ...drawn,
    id: 'lottery-winter',
    name: 'Winter lottery',
    payoutHandler: LotteryHistory_LotteryPayoutHandlerEnum.MANUAL,
    prizeType: LotteryHistory_LotteryPrizeTypeEnum.OTHER,
    prizesData: [{ level: 1, winners: 1, isWinner: true, prize: { text: 'A cargo bicycle' } }],
  },
]);
