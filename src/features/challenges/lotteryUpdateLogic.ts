import { put, select } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { sumOf } from '#/core/rewards/RewardScheme';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { payloadOf, type StreamMessage } from '#/features/levels/StreamMessage';
import { FloatingRewardActions } from '#/features/rewards/floatingRewardsSlice';
import { selectActiveLottery } from './lotteriesSelectors';
import { LotteryActions } from './lotteriesSlice';

/**
 * Shows the tickets that the user has got, and announces the lotteries in which they are the first. The lists follow, for
 * another phone may have brought the news.
 */
export function* lotteryUpdateLogic(message: StreamMessage) {
  const updates = payloadOf(message, 'lotteriesPayload')?.lotteries ?? [];
  if (updates.length) yield* put(AppActions.refetch(['getLotteries']));
  const tickets = sumOf(updates, 'userTickets');
  if (tickets > 0) yield* put(FloatingRewardActions.addItem({ type: 'lottery', reward: { tickets } }));

  for (const lottery of yield* select(selectActiveLottery())) {
    const { subSystemId } = lottery;
    const update = updates.find((one) => one.lotterySubSystemId === subSystemId && one.userTickets > 0);
    if (!update || lottery.userTickets) continue;
    const { userTickets } = update;
    yield* put(LevelsActions.addStreamChallengesData([{ ...lottery, userTickets }]));
    yield* put(LotteryActions.updateActiveLotteryBySubSystemId({ subSystemId, userTickets }));
  }
}
