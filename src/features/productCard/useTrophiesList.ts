import { challengeProgressStatus, IMAGE_RECYCLING, RECURRING, SCAN_RECURRING } from '#/core/constants';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import type { LotteryRecord } from '#/features/challenges/lotteriesSlice';

type Entry = ChallengeRecord | LotteryRecord;

const isListedChallenge = (entry: Entry): entry is ChallengeRecord => 'showInList' in entry && entry.showInList;

/** The service still looks at what the user has done. */
const isUnderReview = ({ trophyType, challengeStatus, extraInfo }: ChallengeRecord) =>
  challengeStatus === challengeProgressStatus.underReview &&
  (trophyType === IMAGE_RECYCLING || ([RECURRING, SCAN_RECURRING].includes(trophyType) && extraInfo.isLocked));

const isDone = ({ goal, extraInfo: { result = NaN } }: ChallengeRecord) => result >= goal;

function rewardOf({ reward }: ChallengeRecord) {
  if (reward?.cash) return { rewardAmount: reward.cash, rewardType: 'cash' };
  return { rewardAmount: reward?.points ?? null, rewardType: reward?.points ? 'points' : null };
}

const toTrophy = (challengeData: ChallengeRecord) => {
  const { systemId, name, goal, extraInfo } = challengeData;
  return {
    challengeData,
    data: {
      id: systemId,
      title: name,
      progress: Number(extraInfo.result) / (goal || 1),
      ...rewardOf(challengeData),
      locked: !extraInfo.result || !goal,
    },
  };
};

export type Trophy = ReturnType<typeof toTrophy>;

/** The challenges that the user can get on with, as reports name them. */
export const useTrophiesList = (list: Entry[]): Trophy[] | null =>
  list.length
    ? list
        .filter(isListedChallenge)
        .filter((challenge) => !isUnderReview(challenge) && !isDone(challenge))
        .map(toTrophy)
    : null;
