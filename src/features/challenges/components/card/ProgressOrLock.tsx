import { challengeOf } from '../../challengeFacts';
import type { ChallengeOrLottery } from '../../combinedSelectors';
import { useEndDateText } from '../../useEndDateText';
import { ProgressBarWithStat } from '../ProgressBarWithStat';
import { UnlocksOn } from './UnlocksOn';

/** The foot of a card or a cell. */
export function ProgressOrLock({ item }: { item: ChallengeOrLottery }) {
  const challenge = challengeOf(item);
  const endDate = useEndDateText(challenge);
  const { isLocked, unlockDate, result, challengeStatus } = challenge?.extraInfo ?? {};
  if (isLocked) return <UnlocksOn unlockDate={unlockDate} />;
  return (
    <ProgressBarWithStat
      data={item}
      goal={challenge?.goal}
      result={result}
      challengeStatus={challengeStatus}
      isEndDate={endDate}
    />
  );
}
