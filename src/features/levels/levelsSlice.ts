import type { Reducer } from '@reduxjs/toolkit';
import type { BalancePayload, Level } from '#/api/proto/tobrin/gamification/v1/level';
import type { RecycleReceiptPayload } from '#/api/proto/tobrin/gamification/v1/receipt';
import type { LevelsResponse, UserGamificationStateResponse } from '#/api/proto/tobrin/gamification/v1/service';
import { RECYCLE_RECEIPT_TYPE } from '#/core/constants';
import { actionSet } from '#/core/store/actionSet';
import { request } from '#/core/store/requestActions';
import { on, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import type { LotteryRecord } from '#/features/challenges/lotteriesSlice';
import { payloadOf, type StreamMessage } from './StreamMessage';

/** Null until the stream has brought it; an empty one says that there is nothing of its kind. */
export type ReceiptPayloads = RecycleReceiptPayload[] | null;

type StreamRequest = { initTimeStamp: number };

const initialState = {
  levels: [] as Level[],
  /** The user's gamification state is being fetched. */
  loading: false,
  /** The last request, then the last level message. */
  gamificationUpdateStream: {} as Partial<StreamRequest> | StreamMessage,
  currentLevel: 0,
  currentLevelTotalGoal: 0,
  nextLevel: 0,
  nextLevelGoal: 0,
  nextLevelTotalGoal: 0,
  balanceStream: {} as Partial<BalancePayload>,
  latestAchievedLevelUp: {
    achievedLevel: null as number | null,
    achievedLevelTotalGoal: null as number | null,
    levelupOverlayShown: false,
  },
  recycleReceiptBagData: [] as ReceiptPayloads,
  recycleReceiptTreasuresData: [] as ReceiptPayloads,
  recycleReceiptChallengesData: [] as ReceiptPayloads,
  recycleReceiptLevelsData: [] as ReceiptPayloads,
  /** Wait to be announced at the top of the screen. */
  streamChallengesData: [] as (ChallengeRecord | LotteryRecord)[],
  streamCompletedChallengesData: [] as ChallengeRecord[],
  /** A level message has come since the stream was opened. */
  isStreamConnection: false,
};

export type LevelsState = typeof initialState & { error?: unknown };

export const getInitialState = (): LevelsState => initialState;

export const { actions: LevelsActions, types: LevelsTypes } = actionSet('Levels/', {
  ...request('getLevels')<{ currentLevel: number }, LevelsResponse>(),
  ...request('getGamificationUpdateStream')<StreamRequest, StreamMessage>(),
  setGamificationUpdateStreamSuccess: (data: StreamMessage) => ({ data }),
  setLatestAchievedLevelUp: (data: LevelsState['latestAchievedLevelUp']) => ({ data }),
  ...request('getUserGamificationState')<object | undefined, UserGamificationStateResponse>(),
  getUserGamificationStateSuccessProcessing: (data: UserGamificationStateResponse) => ({ data }),
  resetRecyclingBagData: () => ({}),
  addStreamChallengesData: (data: LevelsState['streamChallengesData']) => ({ data }),
  resetStreamChallengesData: () => ({}),
  resetCompletedStreamChallengesData: () => ({}),
});

/** A new user has no level yet. */
export const levelOf = ({ result }: UserGamificationStateResponse) => result?.level?.currentLevel ?? 0;

/** The list that a drop-off's receipts go to, by the action of their message. */
const RECEIPT_LISTS = {
  [RECYCLE_RECEIPT_TYPE.RECYCLEBAG]: 'recycleReceiptBagData',
  [RECYCLE_RECEIPT_TYPE.TREASURES]: 'recycleReceiptTreasuresData',
  [RECYCLE_RECEIPT_TYPE.CHALLENGES]: 'recycleReceiptChallengesData',
  [RECYCLE_RECEIPT_TYPE.LEVELS]: 'recycleReceiptLevelsData',
} as const;

const hasReceiptList = (action: string): action is keyof typeof RECEIPT_LISTS => Object.hasOwn(RECEIPT_LISTS, action);

export const levelsReducer: Reducer<LevelsState> = sliceReducer(
  getInitialState(),
  on(LevelsActions.getLevelsSuccess, (state, { data }) => {
    state.levels = data.results;
  }),
  on([LevelsActions.getLevelsFail, LevelsActions.getLevelsError], (state, { error }) => {
    state.error = error;
  }),

  on(LevelsActions.getUserGamificationState, setFields({ loading: true })),
  on(LevelsActions.getUserGamificationStateSuccess, (state, { data }) => {
    state.currentLevel = levelOf(data);
    state.loading = false;
  }),
  on([LevelsActions.getUserGamificationStateFail, LevelsActions.getUserGamificationStateError], (state, { error }) => {
    state.error = error;
    state.loading = false;
  }),

  on(LevelsActions.getGamificationUpdateStream, setFieldToData('gamificationUpdateStream')),
  on(LevelsActions.getGamificationUpdateStreamSuccess, (state, { data }) => {
    if (!data) return;
    if (hasReceiptList(data.action)) {
      state[RECEIPT_LISTS[data.action]] = payloadOf(data, 'recycleReceiptsPayload')?.recycleReceipts ?? null;
    }
    if (data.type === 'balance') state.balanceStream = payloadOf(data, 'balancePayload') ?? {};
  }),
  on(
    [LevelsActions.getGamificationUpdateStreamFail, LevelsActions.getGamificationUpdateStreamError],
    (state, { error }) => {
      state.error = error;
      state.isStreamConnection = false;
    },
  ),
  on(LevelsActions.setGamificationUpdateStreamSuccess, (state, { data }) => {
    if (data.type === 'level') {
      const { currentUserXp: _xp, ...level } = payloadOf(data, 'levelPayload') ?? {};
      Object.assign(state, level);
      state.gamificationUpdateStream = data;
    }
    state.isStreamConnection = true;
  }),

  on(LevelsActions.setLatestAchievedLevelUp, setFieldToData('latestAchievedLevelUp')),
  on(LevelsActions.resetRecyclingBagData, (state) => {
    for (const list of Object.values(RECEIPT_LISTS)) state[list] = null;
  }),
  on(LevelsActions.addStreamChallengesData, (state, { data }) => {
    state.streamChallengesData.push(...data);
  }),
  on(LevelsActions.resetStreamChallengesData, setFields({ streamChallengesData: [] })),
  on(LevelsActions.resetCompletedStreamChallengesData, setFields({ streamCompletedChallengesData: [] })),
  on(UserActions.logout, getInitialState),
);
