import { MissionStatusEnum, type MissionHistory } from '#/api/proto/tobrin/gamification/v1/mission';
import { TREASURE_STATUS } from '#/core/constants';
import { dayjs } from '#/core/dates/dayjs';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import { taskRows } from './taskRows';

const SOON_IN_HOURS = 48;

type Reward = { points?: number; cash?: number; cashFloat?: number };

/** A record of the history as its row and its sheet tell it. */
export function pastMission({ mission, treasure }: MissionHistory, country: string, now: number) {
  const status = mission && MissionStatusEnum[mission.status];
  const isClaimed = Number(treasure?.status) === TREASURE_STATUS.CLAIMED;
  const isExpired = Number(treasure?.status) === TREASURE_STATUS.EXPIRED;
  const expiry = treasure?.expireDate || undefined;
  const isExpireSoon = Boolean(expiry) && dayjs(expiry).diff(now, 'hour', true) < SOON_IN_HOURS;
  const own = aggregateCountryBasedRewards(mission?.rewards, country);
  const { points = 0, cash = 0, cashFloat }: Reward = (isClaimed ? treasure?.reward : own) ?? {};
  const cashCount = cashFloat || cash;
  const xp = (own?.xp ?? 0) + (isClaimed ? (treasure?.reward?.xp ?? 0) : 0);

  return {
    id: mission?.id,
    missionCounter: mission?.missionCounter,
    status,
    endDate: status === 'FAILED' ? mission?.meta?.timestamp?.updatedAt : mission?.achieveDate,
    tasks: taskRows(mission?.tasks),
    isClaimed,
    isExpired,
    expiry,
    chips: {
      isTreasure: !isClaimed,
      isTreasureExpireSoon: isExpired ? undefined : isExpireSoon,
      isXp: xp,
      xpCount: xp,
      pointsCount: points,
      isCash: isClaimed && cashCount,
      cashCount,
    },
  };
}

export type PastMission = ReturnType<typeof pastMission>;
