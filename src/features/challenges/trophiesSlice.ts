import type { Reducer } from '@reduxjs/toolkit';
import type { Challenge, ChallengePhotoResult, TrophyStatus } from '#/api/records/trophy';
import type { ApiEnvelope } from '#/api/rest/Api';
import { failureBody } from '#/api/rest/failureBody';
import { actionSet } from '#/core/store/actionSet';
import { fetchSteps, unfetched, type FetchResult, type FetchState } from '#/core/store/fetchState';
import { change, request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { StoreEntity } from '#/core/store/StoreEntity';
import { UserActions } from '#/core/user/userSlice';
import type { ChallengeRecord } from './challengesSlice';

const trophies = new StoreEntity({
  entityName: 'trophies',
  entityInitialValue: [] as Challenge[],
  actionsPrefix: 'Trophies/',
  withEtag: true,
});

/** Several outcomes leave `inProgress` set: hang no spinner on it. */
export type TrophiesState = typeof trophies.initialState &
  FetchState & {
    trophyStatus?: TrophyStatus;
    /** The challenge that the status was asked for. */
    trophyStatusId?: string;
    trophyValidationStatus?: boolean;
    /** Why the service didn't let the user start a challenge. */
    trophyValidationStatusError: ApiEnvelope | null;
    /** The challenge that the user last asked to start. */
    trophyValidationId?: string;
    redemptionReceiptSuccess: boolean;
    redemptionReceiptError: unknown;
    isRedDotOnProfileTab: boolean;
  };

const initialState: TrophiesState = {
  ...trophies.initialState,
  ...unfetched(undefined),
  trophyValidationStatusError: null,
  redemptionReceiptSuccess: false,
  redemptionReceiptError: null,
  isRedDotOnProfileTab: false,
};

type LikeOrHide = { challengeId: string; action: 'like' | 'hide'; prevState: boolean };
type ChallengePhoto = {
  achievementId: string;
  img: { uri: string; base64: string };
  deviceUID: string;
  itemsCount?: number;
};
type Redemption = {
  item: { id: string };
  deviceUID: string;
  /** Which of the user's details the prize asks for. */
  redemptionDataFields?: string[];
  firstName?: string;
  lastName?: string;
};

export const { actions: TrophiesActions, types: TrophiesTypes } = actionSet('Trophies/', {
  ...trophies.actionDefinitions,
  ...request('getTrophyStatus')<
    { achievementId: string; deviceUID: string },
    FetchResult<TrophyStatus> & { achievementId: string }
  >(),
  ...change('validateTrophy')<{ item: ChallengeRecord; deviceUID: string }, FetchResult<boolean>>(),
  ...change('likeHideTrophy')<LikeOrHide, FetchResult<unknown> | undefined>(),
  ...requestOnce('setImageChallengeImage')<ChallengePhoto, FetchResult<ChallengePhotoResult>>(),
  ...change('unlockTrophy')<{ id?: string; brand_id: string }, FetchResult<unknown> | undefined>(),
  ...requestOnce('redeemTrophyPrize')<Redemption, boolean>(),
  setIsRedDotOnProfileTab: (data: boolean) => ({ data }),
});

export const trophiesReducer: Reducer<TrophiesState> = sliceReducer(
  initialState,
  trophies.actions,
  on(TrophiesActions.getTrophiesSuccess, (state, action) => {
    trophies.actions[action.type]?.(state, action);
    state.trophiesError = '';
  }),

  onRequest(TrophiesActions, 'getTrophyStatus', {
    ...fetchSteps,
    success: (state, { data }) => {
      state.trophyStatus = data.data;
      state.trophyStatusId = data.achievementId;
    },
  }),
  onRequest(TrophiesActions, 'validateTrophy', {
    ...fetchSteps,
    start: (state, action) => {
      fetchSteps.start(state);
      state.trophyValidationId = action.data.item.id;
    },
    success: (state, { data }) => {
      state.trophyValidationStatus = data.data;
    },
    // Screens clear the refusal by sending an error without an answer.
    error: (state, { error }) => {
      const body = failureBody(error);
      state.trophyValidationStatusError = body?.error_code ? body : null;
    },
  }),
  onRequest(TrophiesActions, ['likeHideTrophy', 'setImageChallengeImage', 'unlockTrophy'], fetchSteps),
  onRequest(TrophiesActions, 'redeemTrophyPrize', {
    ...fetchSteps,
    success: (state, { data }) => {
      state.redemptionReceiptSuccess = data;
    },
    error: (state, { error }) => {
      state.redemptionReceiptError = failureBody(error)?.extra_info ?? null;
    },
  }),

  on(TrophiesActions.setIsRedDotOnProfileTab, setFieldToData('isRedDotOnProfileTab')),
  on(UserActions.logout, () => initialState),
);
