import type { ServiceImpl } from '@connectrpc/connect';
import { enter, newEntry } from '../ledger';
import {
  ClaimLotteryPrizeFormat_ClaimLotteryPrizeStatusEnum as ClaimStatus,
  LotteryPrizeData_WinnersDataStatusEnum as PrizeStatus,
} from '../proto/tobrin/gamification/v1/lottery_pb';
import type { GamificationService } from '../proto/tobrin/gamification/v1/service_pb';
import type { Sandbox } from '../sandbox';
import type { User } from '../seed/users';
import { currentLevel, levelUpdate } from './announcements';
import { callerKey, hangUpKey } from './contextKeys';
import {
  challenges,
  challengesHistory,
  levels,
  lotteries,
  lotteriesHistory,
  mission,
  missionHistory,
  streaks,
} from './seed';
import { updateStreams } from './updateStreams';

/** A list's answer. Pages count from 1; without a limit everything is on the first. */
function paged<Item>(items: Item[], { page, limit }: { page: number; limit: number }) {
  const start = Math.max(page - 1, 0) * limit;
  return {
    success: true,
    results: limit ? items.slice(start, start + limit) : items,
    meta: { total: items.length, page, limit },
  };
}

/** Gives a record's picture the address under which the caller came. */
const withPictureAt = <Item extends { image?: { source: string } }>(url: string, item: Item) => ({
  ...item,
  image: item.image && { ...item.image, source: new URL(item.image.source, url).href },
});

/** The lotteries whose prize a user has claimed. A reset makes new users, who have claimed nothing. */
const claims = new WeakMap<User, Set<string>>();
const claimedBy = (user: User) => claims.get(user) ?? claims.set(user, new Set()).get(user)!;

const lotteriesHistoryOf = (user: User) =>
  lotteriesHistory.map((lottery) => ({
    ...lottery,
    prizesData: lottery.prizesData.map((prize) => ({
      ...prize,
      status: claimedBy(user).has(lottery.id) ? PrizeStatus.CLAIMED : PrizeStatus.PENDING,
    })),
  }));

export function gamificationService(sandbox: Sandbox): ServiceImpl<typeof GamificationService> {
  const { state } = sandbox;
  const streams = updateStreams(sandbox);

  return {
    getUserStreaks: () => ({ success: true, results: streaks }),
    getUserTreasures: (request) => paged([], request),
    getUserActiveMission: () => ({
      success: true,
      activeMission: mission,
      missionValidation: { isMissionValid: true },
    }),
    getUserMissionsHistory: (request) => paged(missionHistory, request),
    getLevels: (request) => paged(levels, request),
    getUserGamificationState: (_request, { values }) => ({
      success: true,
      result: { level: { currentLevel: currentLevel(state, values.get(callerKey)) } },
    }),

    gamificationUpdatesStream(_request, { values, signal }) {
      const user = values.get(callerKey);
      return streams.open(user, levelUpdate(state, user), signal, values.get(hangUpKey));
    },

    getLotteries: () => ({ success: true, results: lotteries }),
    getLotteriesHistory: (request, { values }) => paged(lotteriesHistoryOf(values.get(callerKey)), request),

    claimLotteryPrize({ lotteryHistoryId }, { values }) {
      const user = values.get(callerKey);
      const claimed = claimedBy(user);
      const lottery = lotteriesHistory.find(({ id }) => id === lotteryHistoryId);
      const prize = lottery?.prizesData.find(({ isWinner }) => isWinner)?.prize;
      if (!lottery || !prize || claimed.has(lotteryHistoryId)) {
        return { success: false, result: { status: ClaimStatus.INVALID } };
      }
      claimed.add(lotteryHistoryId);
      const { points, cash } = prize;
      if (points || cash) enter(sandbox, newEntry(user.id, 'lottery', { points, cash, lottery_name: lottery.name }));
      return { success: true, result: { prize, status: ClaimStatus.VALID } };
    },

    getChallenges: () => ({ success: true, results: challenges }),
    getUsersChallengesHistory: (request, { url }) =>
      paged(
        challengesHistory.map((one) => withPictureAt(url, one)),
        request,
      ),
  };
}
