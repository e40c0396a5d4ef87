import { challengeProgressStatus, LEVEL_BASED, RECURRING, SCAN_RECURRING } from '#/core/constants';
import { isEndDateLessThanUnlockDate } from '#/core/entityAccess/getUnlockedDate';
import type { BrandImpression } from '#/features/brands/useBrandImpressions';
import type { ChallengeRecord } from './challengesSlice';
import type { LotteryHistoryRecord, LotteryRecord } from './lotteriesSlice';

export type AnyLottery = LotteryRecord | LotteryHistoryRecord;
type Item = ChallengeRecord | AnyLottery;

export const isLottery = (item: object): item is AnyLottery => 'isLottery' in item && Boolean(item.isLottery);

/** Nothing for a lottery, which has none of a challenge's states. */
export const challengeOf = (item: Item) => (isLottery(item) ? undefined : item);

/** Whether it gets a card in a row. */
export function hasCard(item: Item) {
  const challenge = challengeOf(item);
  if (!challenge) return true;
  const { soldOut, checkDate, endDate, extraInfo } = challenge;
  return !soldOut && !extraInfo.isHidden && !(checkDate && isEndDateLessThanUnlockDate(endDate, extraInfo.unlockDate));
}

export const isRecurring = (challenge?: Pick<ChallengeRecord, 'trophyType'>) =>
  challenge?.trophyType === RECURRING || challenge?.trophyType === SCAN_RECURRING;

/** Nothing for a challenge that doesn't go by levels. */
export const levelAt = (
  { trophyType, levelsData }: Pick<ChallengeRecord, 'trophyType' | 'levelsData'>,
  index: number,
) => (trophyType === LEVEL_BASED ? levelsData[index] : undefined);

export const statusFlags = (status: string | undefined) => ({
  /** A part of the progress waits for its review. */
  isPending: status === challengeProgressStatus.progressPending,
  isUnderReview: status === challengeProgressStatus.underReview,
  isPendingProcess: status === challengeProgressStatus.inProgress,
});

export const impressionOf = (item: Item, origin: string): BrandImpression => ({
  origin,
  brandId: challengeOf(item)?.brandId || item.targetBrandId,
  campaignId: item.id,
  campaignType: isLottery(item) ? 'lottery' : 'challenge',
});
