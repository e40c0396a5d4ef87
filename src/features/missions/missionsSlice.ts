import type { Reducer } from '@reduxjs/toolkit';
import type { RequestData } from '#/api/grpc/GrpcTobrinClient';
import type {
  ActiveMission,
  ActiveMissionValidation,
  MissionHistory,
  MissionPayloadReward,
  MissionTask,
} from '#/api/proto/tobrin/gamification/v1/mission';
import type { UserActiveMissionResponse, UserMissionHistoryResponse } from '#/api/proto/tobrin/gamification/v1/service';
import type { GamificationServiceClient } from '#/api/proto/tobrin/gamification/v1/service.client';
import type { TreasurePayload } from '#/api/proto/tobrin/gamification/v1/treasure';
import { AppActions } from '#/core/app/appSlice';
import { actionSet } from '#/core/store/actionSet';
import { request } from '#/core/store/requestActions';
import { on, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import { payloadOf, type StreamMessage } from '#/features/levels/StreamMessage';

type TreasureOverlay = { showTreasureClaimedOverlay: boolean; treasure: TreasurePayload[] };

export type MissionsState = TreasureOverlay & {
  /** Empty before the first fetch, absent when the user has none. */
  activeMission?: Partial<ActiveMission>;
  missionValidation?: Partial<ActiveMissionValidation>;
  /** What the last message of the stream has changed. */
  updatedTasks: MissionTask[];
  /** The user has completed a mission since signing in. */
  isMissionDone: boolean;
  loading: boolean;
  historyLoading: boolean;
  missionsHistory: MissionHistory[];
  missionReward?: Partial<MissionPayloadReward>;
  /** The last mission that has pointed at itself, or the day when the next one opens. It is kept on the phone. */
  tooltipActiveMissionId?: string;
  showMissionBottomSheet: boolean;
  error?: unknown;
};

export const getInitialState = (): MissionsState => ({
  activeMission: {},
  missionValidation: {},
  updatedTasks: [],
  isMissionDone: false,
  loading: false,
  historyLoading: false,
  missionsHistory: [],
  treasure: [],
  showTreasureClaimedOverlay: false,
  missionReward: {},
  showMissionBottomSheet: false,
});

type HistoryData = RequestData<GamificationServiceClient, 'getUserMissionsHistory'>;

export const { actions: MissionsActions, types: MissionsTypes } = actionSet('Missions/', {
  ...request('getActiveMissions')<object | undefined, UserActiveMissionResponse>(),
  ...request('getMissionsHistory')<HistoryData, UserMissionHistoryResponse>(),
  updateMissionsData: (data: MissionsState['activeMission']) => ({ data }),
  updateTaskNotification: (data: MissionTask[]) => ({ data }),
  setMissionDone: (data: boolean) => ({ data }),
  setTreasureClaimedOverlay: (data: TreasureOverlay) => ({ data }),
  setGamificationUpdateStreamSuccess: (data: StreamMessage) => ({ data }),
  setTooltipActiveMissionId: (data?: string) => ({ data }),
  showMissionBottomSheet: (data: boolean) => ({ data }),
});

export const missionsReducer: Reducer<MissionsState> = sliceReducer(
  getInitialState(),
  on(MissionsActions.getActiveMissions, setFields({ loading: true })),
  on(MissionsActions.getActiveMissionsSuccess, (state, { data }) => {
    state.activeMission = data.activeMission;
    state.missionValidation = data.missionValidation;
    state.loading = false;
  }),
  on([MissionsActions.getActiveMissionsFail, MissionsActions.getActiveMissionsError], (state, { error }) => {
    state.error = error;
    state.loading = false;
  }),

  on(MissionsActions.getMissionsHistory, setFields({ historyLoading: true })),
  on(MissionsActions.getMissionsHistorySuccess, (state, { data }) => {
    state.missionsHistory = data.results;
    state.historyLoading = false;
  }),
  on([MissionsActions.getMissionsHistoryFail, MissionsActions.getMissionsHistoryError], (state, { error }) => {
    state.error = error;
    state.historyLoading = false;
  }),

  on(MissionsActions.updateMissionsData, (state, { data }) => {
    state.activeMission = data;
    state.loading = false;
  }),
  on(MissionsActions.updateTaskNotification, (state, { data }) => {
    state.updatedTasks = data;
    state.loading = false;
  }),
  on(MissionsActions.setMissionDone, setFieldToData('isMissionDone')),
  on(MissionsActions.setTreasureClaimedOverlay, (state, { data }) => {
    const { showTreasureClaimedOverlay, treasure } = data;
    state.treasure = showTreasureClaimedOverlay ? [...state.treasure, ...treasure] : treasure;
    state.showTreasureClaimedOverlay = showTreasureClaimedOverlay;
  }),
  on(MissionsActions.setGamificationUpdateStreamSuccess, (state, { data }) => {
    if (data.type === 'mission') state.missionReward = payloadOf(data, 'missionPayload')?.reward;
  }),
  on(MissionsActions.setTooltipActiveMissionId, setFieldToData('tooltipActiveMissionId')),
  on(MissionsActions.showMissionBottomSheet, setFieldToData('showMissionBottomSheet')),
  // The sheet belongs to no screen, and would cover the one that a link opens.
  on(AppActions.deepLinkRedirect, setFields({ showMissionBottomSheet: false })),
  on(UserActions.logout, getInitialState),
);
