import type { Reducer } from '@reduxjs/toolkit';
import type { normalizeChallenge, normalizeChallengesHistory } from '#/api/grpc/normalizers';
import { actionSet } from '#/core/store/actionSet';
import { fetchInto } from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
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
  onRequest(ChallengeActions, 'getChallenges', fetchInto('challenges', 'loading')),
  onRequest(ChallengeActions, 'getUsersChallengesHistory', fetchInto('challengesHistory', 'historyLoading')),
  on(UserActions.logout, () => initialState),
);
