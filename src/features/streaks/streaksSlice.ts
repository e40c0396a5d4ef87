import type { Reducer } from '@reduxjs/toolkit';
import type { normalizeUserStreak } from '#/api/grpc/normalizers';
import type { UserStreak } from '#/api/proto/tobrin/gamification/v1/streak';
import { actionSet } from '#/core/store/actionSet';
import { fetchInto } from '#/core/store/fetchState';
import { request } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

/** A user's streak, with its statuses by name. */
export type StreakRecord = ReturnType<typeof normalizeUserStreak<UserStreak>>[number];

export type StreaksState = {
  activeStreaks: StreakRecord[];
  loading: boolean;
  error?: unknown;
};

export const getInitialState = (): StreaksState => ({ activeStreaks: [], loading: false });

export const { actions: StreaksActions, types: StreaksTypes } = actionSet('Streaks/', {
  ...request('getActiveStreaks')<object | undefined, StreakRecord[]>(),
  updateStreaksData: (data: StreakRecord[]) => ({ data }),
});

export const streaksReducer: Reducer<StreaksState> = sliceReducer(
  getInitialState(),
  onRequest(StreaksActions, 'getActiveStreaks', fetchInto('activeStreaks', 'loading')),
  on(StreaksActions.updateStreaksData, (state, { data }) => {
    state.activeStreaks = data;
    state.loading = false;
  }),
  on(UserActions.logout, getInitialState),
);
