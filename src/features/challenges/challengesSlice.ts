import type { Reducer } from '@reduxjs/toolkit';
import type { normalizeChallenge, normalizeChallengesHistory } from '#/api/grpc/normalizers';
import { actionSet } from '#/core/store/actionSet';
import { request } from '#/core/store/requestActions';
import { on, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

export type ChallengeRecord = ReturnType<typeof normalizeChallenge>;
export type ChallengeHistoryRecord = ReturnType<typeof normalizeChallengesHistory>[number];

export type ChallengesState = {
  challenges: ChallengeRecord[];
  loading: boolean;
  challengesHistory: ChallengeHistoryRecord[];
  historyLoading: boolean;
  /** Of the last failure of either request. */
  error?: unknown;
};

export const { actions: ChallengeActions, types: ChallengeTypes } = actionSet('Challenges/', {
  ...request('getChallenges')<object | undefined, ChallengeRecord[]>(),
  ...request('getUsersChallengesHistory')<object | undefined, ChallengeHistoryRecord[]>(),
});

const initialState: ChallengesState = {
  challenges: [],
  loading: false,
  challengesHistory: [],
  historyLoading: false,
};

export const challengesReducer: Reducer<ChallengesState> = sliceReducer(
  initialState,
  on(ChallengeActions.getChallenges, (state) => {
    state.loading = true;
  }),
  on(ChallengeActions.getChallengesSuccess, (state, { data }) => {
    state.challenges = data;
    state.loading = false;
  }),
  on([ChallengeActions.getChallengesFail, ChallengeActions.getChallengesError], (state, { error }) => {
    state.error = error;
    state.loading = false;
  }),

  on(ChallengeActions.getUsersChallengesHistory, (state) => {
    state.historyLoading = true;
  }),
  on(ChallengeActions.getUsersChallengesHistorySuccess, (state, { data }) => {
    state.challengesHistory = data;
    state.historyLoading = false;
  }),
  on(
    [ChallengeActions.getUsersChallengesHistoryFail, ChallengeActions.getUsersChallengesHistoryError],
    (state, { error }) => {
      state.error = error;
      state.historyLoading = false;
    },
  ),

  on(UserActions.logout, () => initialState),
);
