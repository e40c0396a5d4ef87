import { RewardTags } from '#/features/receipt/components/RewardTags';
import type { FloatingRewardItem } from '../floatingRewardsSlice';

type Props = { reward: FloatingRewardItem['reward']; isStill?: boolean };

/** A reward of the journey, as the tags that a receipt has. */
export function RewardAmounts({ reward = {}, isStill }: Props) {
  const { xp, points = 0, connectedPoints = 0, cash, cashFloat, tickets } = reward;
  return (
    <RewardTags
      xp={xp}
      points={points + connectedPoints}
      cash={cashFloat || cash}
      tickets={tickets}
      isStill={isStill}
    />
  );
}
