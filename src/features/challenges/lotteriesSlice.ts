import type { Reducer } from '@reduxjs/toolkit';
import type { normalizeLotteries, normalizeLotteriesHistory } from '#/api/grpc/normalizers';
import type { RequestData } from '#/api/grpc/GrpcTobrinClient';
import type { ClaimLotteryPrizeResponse } from '#/api/proto/tobrin/gamification/v1/service';
import type { GamificationServiceClient } from '#/api/proto/tobrin/gamification/v1/service.client';
import { actionSet } from '#/core/store/actionSet';
import { fetchInto } from '#/core/store/fetchState';
import { request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, setFields, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type LotteryRecord = ReturnType<typeof normalizeLotteries>[number];
export type LotteryHistoryRecord = ReturnType<typeof normalizeLotteriesHistory>[number];

export type LotteriesState = {
  /** All that are on. */
  activeLottery: LotteryRecord[];
  loading: boolean;
  lotteriesHistory: LotteryHistoryRecord[];
  historyLoading: boolean;
  claimLotteryPrizeLoading: boolean;
  claimLotteryPrizeError: unknown;
  /** Of the last failure to fetch either list. */
  error?: unknown;
};

type ClaimData = RequestData<GamificationServiceClient, 'claimLotteryPrize'>;

export const { actions: LotteryActions, types: LotteryTypes } = actionSet('Lotteries/', {
  ...request('getActiveLotteries')<object | undefined, LotteryRecord[]>(),
  ...request('getLotteriesHistory')<{ page: number; limit: number }, LotteryHistoryRecord[]>(),
  ...requestOnce('claimLotteryPrize')<ClaimData, ClaimLotteryPrizeResponse>(),
  updateActiveLotteryBySubSystemId: (data: { subSystemId: string; userTickets: number }) => ({ data }),
});

export const WHOLE_HISTORY = { page: 1, limit: 1000 };

const initialState: LotteriesState = {
  activeLottery: [],
  loading: false,
  lotteriesHistory: [],
  historyLoading: false,
  claimLotteryPrizeLoading: false,
  claimLotteryPrizeError: null,
};

export const lotteriesReducer: Reducer<LotteriesState> = sliceReducer(
  initialState,
  onRequest(LotteryActions, 'getActiveLotteries', fetchInto('activeLottery', 'loading')),
  onRequest(LotteryActions, 'getLotteriesHistory', fetchInto('lotteriesHistory', 'historyLoading')),
  on(LotteryActions.claimLotteryPrize, setFields({ claimLotteryPrizeLoading: true })),
  on(LotteryActions.claimLotteryPrizeSuccess, setFields({ claimLotteryPrizeLoading: false })),
  on([LotteryActions.claimLotteryPrizeFail, LotteryActions.claimLotteryPrizeError], (state, { error }) => {
    state.claimLotteryPrizeError = error;
    state.claimLotteryPrizeLoading = false;
  }),

  on(LotteryActions.updateActiveLotteryBySubSystemId, (state, { data }) => {
    for (const lottery of state.activeLottery) {
      if (lottery.subSystemId === data.subSystemId) lottery.userTickets = data.userTickets;
    }
  }),
  on(UserActions.logout, () => initialState),
);
