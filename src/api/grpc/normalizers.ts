import { dayjs } from '#/core/dates/dayjs';
import { getDaysBetweenDates } from '#/core/dates/betweenDates';
import { serviceTime } from '#/core/time/serviceClock';
import type { TokenCheckResponse } from '../proto/tobrin/auth/v1/auth';
import type { ChallengePayload } from '../proto/tobrin/gamification/v1/challenge';
import {
  Lottery_LotteryPayoutHandlerEnum,
  Lottery_LotteryStatusEnum,
  LotteryHistory_LotteryPayoutHandlerEnum,
  LotteryHistory_LotteryStatusEnum,
} from '../proto/tobrin/gamification/v1/lottery';
import { MissionStatusEnum } from '../proto/tobrin/gamification/v1/mission';
import type {
  ChallengesResponse,
  GamificationStreamReply,
  GetLotteriesHistoryResponse,
  GetLotteriesResponse,
  UsersChallengesHistoryResponse,
} from '../proto/tobrin/gamification/v1/service';
import type { StreakPayload, UserStreak } from '../proto/tobrin/gamification/v1/streak';

/** An enumeration's name for a number; none for a number that the schema doesn't know yet. */
const nameOf = <Enum extends object>(table: Enum, value: number) =>
  (table as Record<number, string>)[value] as keyof Enum | undefined;

/** A copy with other values in some fields, also when their type changes. */
const withFields = <Item extends object, Fields extends object>(item: Item, fields: Fields) =>
  ({ ...item, ...fields }) as Omit<Item, keyof Fields> & Fields;

const DAYS_NEW = 3;

const isNew = (startDate: string) => {
  const days = getDaysBetweenDates(dayjs(startDate).startOf('day'), dayjs(serviceTime()).startOf('day'));
  return days >= 0 && days <= DAYS_NEW;
};

export const normalizeGamificationUpdatesStream = ({ action, payload, type }: GamificationStreamReply) => ({
  action,
  payload,
  type,
});

const withStatusName = <Item extends { status: MissionStatusEnum }>(item: Item) =>
  withFields(item, { status: nameOf(MissionStatusEnum, item.status) });

/** Takes the user's streaks, or the payload of a streak update as the one entry of `results`. */
export const normalizeUserStreak = <Streak extends UserStreak | StreakPayload>(reply?: { results?: Streak[] }) =>
  (reply?.results ?? []).map((streak) =>
    withFields(withStatusName(streak), { tasks: streak.tasks.map(withStatusName) }),
  );

export const normalizeTokenCheck = (reply?: TokenCheckResponse) => reply?.status === 'VALID';

export const normalizeLotteries = ({ results }: GetLotteriesResponse) =>
  results.map((lottery) => ({
    ...lottery,
    isLottery: true as const,
    status: nameOf(Lottery_LotteryStatusEnum, lottery.status),
    payoutHandler: nameOf(Lottery_LotteryPayoutHandlerEnum, lottery.payoutHandler),
    extraInfo: { isNew: isNew(lottery.startDate) },
  }));

export const normalizeLotteriesHistory = ({ results }: GetLotteriesHistoryResponse) =>
  results.map((lottery) => ({
    ...lottery,
    isLottery: true as const,
    status: nameOf(LotteryHistory_LotteryStatusEnum, lottery.status),
    payoutHandler: nameOf(LotteryHistory_LotteryPayoutHandlerEnum, lottery.payoutHandler),
  }));

/** The user's own state in a challenge is its status; the message's number is not used. */
const withUserStatus = <Challenge extends Pick<ChallengePayload, 'extraInfo'>>(challenge: Challenge) => {
  const status = challenge.extraInfo?.challengeStatus;
  return withFields(challenge, { isChallenge: true as const, status, challengeStatus: status });
};

export const normalizeChallenge = (challenge: ChallengePayload) => ({
  ...withUserStatus(challenge),
  extraInfo: { ...challenge.extraInfo, isNew: isNew(challenge.startDate) },
});

export const normalizeChallenges = ({ results }: ChallengesResponse) => results.map(normalizeChallenge);

export const normalizeChallengesHistory = ({ results }: UsersChallengesHistoryResponse) => results.map(withUserStatus);
