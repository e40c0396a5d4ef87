import { IMAGE_RECYCLING, LEVEL_BASED } from '#/core/constants';
import { isRecurring } from '../../challengeFacts';
import type { ChallengeRecord } from '../../challengesSlice';
import { useEndDate } from '../../useEndDate';
import { ProgressBarWithStat } from '../ProgressBarWithStat';

/** The way that is left; nothing for a level or a round that is done. */
export function TrophyDetailsProgressBar({ item, activeIndex }: { item: ChallengeRecord; activeIndex: number }) {
  const endDate = useEndDate(item);
  const { trophyType, typeInterval, goal = 1, challengeStatus, extraInfo } = item;
  const { achievedAtLevel0, achievedAtLevel1, achievedAtLevel2, achievedAtLevel3, level, result } = extraInfo;
  const isReached = Boolean([achievedAtLevel0, achievedAtLevel1, achievedAtLevel2, achievedAtLevel3][activeIndex]);
  if ((trophyType === LEVEL_BASED && isReached) || (isRecurring(item) && level)) return null;

  const awaitsPhoto = trophyType === IMAGE_RECYCLING && !isReached && typeInterval !== 'INFINITY';
  return (
    <ProgressBarWithStat
      goal={awaitsPhoto ? 1 : goal}
      result={awaitsPhoto ? 0 : result}
      isEndDate={endDate}
      challengeStatus={challengeStatus}
    />
  );
}
