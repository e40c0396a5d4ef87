import { call } from 'typed-redux-saga';
import { gamificationSaga } from '#/api/grpc/gamificationSaga';
import { ClaimLotteryPrizeFormat_ClaimLotteryPrizeStatusEnum as ClaimStatus } from '#/api/proto/tobrin/gamification/v1/lottery';
import type { ClaimLotteryPrizeResponse } from '#/api/proto/tobrin/gamification/v1/service';
import { inTurn, latest } from '#/core/workflow/watch';
import messages from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { LotteryActions } from './lotteriesSlice';

export const getActiveLotteriesSaga = gamificationSaga(LotteryActions, 'getActiveLotteries');

export const getLotteriesHistorySaga = gamificationSaga(LotteryActions, 'getLotteriesHistory');

const isInvalid = ({ result }: ClaimLotteryPrizeResponse) => result?.status === ClaimStatus.INVALID;

const sendClaim = gamificationSaga(LotteryActions, 'claimLotteryPrize', {
  success: (reply) =>
    isInvalid(reply) ? LotteryActions.claimLotteryPrizeFail(reply) : LotteryActions.claimLotteryPrizeSuccess(reply),
});

export function* claimLotteryPrizeSaga({ data, resolve, reject }: ReturnType<typeof LotteryActions.claimLotteryPrize>) {
  yield* call(sendClaim, {
    data: { ...data, deviceUID: deviceInfo.deviceUID },
    resolve: ({ response }: { response: ClaimLotteryPrizeResponse }) =>
      isInvalid(response) ? reject?.(messages.app.challenges.claim.invalid) : resolve?.(response),
    reject,
  });
}

export const lotteryWatchers = () => [
  latest(LotteryActions.getActiveLotteries, getActiveLotteriesSaga),
  latest(LotteryActions.getLotteriesHistory, getLotteriesHistorySaga),
  inTurn(LotteryActions.claimLotteryPrize, claimLotteryPrizeSaga),
];
