import {
  LotteryPrizeData_WinnersDataStatusEnum as PrizeStatus,
  type LotteryPrizeData,
} from '#/api/proto/tobrin/gamification/v1/lottery';
import { LOTTERY_HISTORY_STATUS } from '#/core/constants';
import type { LotteryHistoryRecord } from '#/features/challenges/lotteriesSlice';
import messages from '#/i18n/messages';

/** The prize that the user has won, once the draw is done. */
export const wonTier = (lottery?: LotteryHistoryRecord) =>
  lottery?.status === LOTTERY_HISTORY_STATUS.DONE ? lottery.prizesData.find(({ isWinner }) => isWinner) : undefined;

export const isClaimed = ({ status }: LotteryPrizeData) => status === PrizeStatus.CLAIMED;

const { first, second, third } = messages.app.challenges.claim.title;

export const claimTitleOf = ({ level }: LotteryPrizeData) => [first, second][level - 1] ?? third;
