import type { ServiceImpl } from '@connectrpc/connect';
import { challengeMessage, withPicturesAt } from '../challenges';
import { claimPrize, pastLotteries, runningLotteries } from '../lotteries';
import { ClaimLotteryPrizeFormat_ClaimLotteryPrizeStatusEnum as ClaimStatus } from '../proto/tobrin/gamification/v1/lottery_pb';
import type { GamificationService } from '../proto/tobrin/gamification/v1/service_pb';
import type { Sandbox } from '../sandbox';
import { challenges } from '../seed/challenges';
import { callerKey } from './contextKeys';
import { paged } from './paged';

/** The gamification service's methods for challenges and lotteries. */
export function prizeMethods(sandbox: Sandbox) {
  const { state } = sandbox;
  const challengesOf = (owner: number) => challenges.map((one) => challengeMessage(state, owner, one));

  return {
    getLotteries: (_request, { url, values }) => ({
      success: true,
      results: withPicturesAt(url, runningLotteries(state, values.get(callerKey).id)),
    }),
    getLotteriesHistory: (request, { url, values }) =>
      paged(withPicturesAt(url, pastLotteries(state, values.get(callerKey).id)), request),
    claimLotteryPrize({ lotteryHistoryId, contactDetails }, { values }) {
      const prize = claimPrize(sandbox, values.get(callerKey).id, lotteryHistoryId, contactDetails?.address);
      return { success: Boolean(prize), result: { prize, status: prize ? ClaimStatus.VALID : ClaimStatus.INVALID } };
    },
    getChallenges: (_request, { url, values }) => ({
      success: true,
      results: withPicturesAt(url, challengesOf(values.get(callerKey).id)),
    }),
    getUsersChallengesHistory(request, { url, values }) {
      const earned = challengesOf(values.get(callerKey).id)
        .filter(({ extraInfo }) => extraInfo.level)
        .map(({ status: _status, state: _state, ...trophy }) => trophy);
      return paged(withPicturesAt(url, earned), request);
    },
  } satisfies Partial<ServiceImpl<typeof GamificationService>>;
}
