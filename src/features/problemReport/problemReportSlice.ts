import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '#/core/store/actionSet';
import { fetchError, fetchFail, fetchStart, type FetchResult } from '#/core/store/fetchState';
import { change } from '#/core/store/requestActions';
import { on, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import type { Base64Photo } from '#/api/rest/sendForm';

export type ProblemReportBody = {
  /** The kind of report, as "problem_packageReport". */
  problem: string;
  description?: string;
  /** The user may be asked about it. */
  contact?: boolean;
  /** What the kind calls for. */
  collectedData: Record<string, unknown>;
};

export type StoredReport = { _id: string; data?: Partial<ProblemReportBody> };

export type ProblemReportState = {
  inProgress: boolean;
  isSuccessModalVisible: boolean;
  error?: unknown;
  errorExtraInfo?: unknown;
  etag?: string | null;
};

export const getInitialState = (given: Partial<ProblemReportState> = {}): ProblemReportState => ({
  inProgress: false,
  isSuccessModalVisible: false,
  ...given,
});
export const initialState = getInitialState();

export const { actions: ProblemReportActions, types: ProblemReportTypes } = actionSet('ProblemReport/', {
  ...change('sendProblemReport')<ProblemReportBody, FetchResult<StoredReport>>(),
  ...change('updateProblemReportPicture')<{ problemId: string } & Base64Photo>(),
  setStatusSuccessModal: (value: boolean) => ({ value }),
});

/** The form for stations shows its success on a screen of its own. */
export function sendReportSuccess(state: ProblemReportState, { data }: { data?: FetchResult<StoredReport> }) {
  state.inProgress = false;
  if (getValueFromPath(data, 'data.data.problem') !== 'problem_stationReport') state.isSuccessModalVisible = true;
}

export function setStatusSuccessModal(state: ProblemReportState, { value }: { value: boolean }) {
  state.isSuccessModalVisible = value;
}

type FailedState = ProblemReportState & { error: unknown; errorExtraInfo: unknown; etag: string | null };

export const problemReportReducer: Reducer<ProblemReportState> = sliceReducer(
  initialState,
  on(ProblemReportActions.sendProblemReport, (state) => fetchStart(state as FailedState)),
  on(ProblemReportActions.sendProblemReportSuccess, sendReportSuccess),
  on(ProblemReportActions.sendProblemReportFail, (state, action) => fetchFail(state as FailedState, action)),
  on(ProblemReportActions.sendProblemReportError, (state, action) => fetchError(state as FailedState, action)),
  on(ProblemReportActions.setStatusSuccessModal, setStatusSuccessModal),
  on(UserActions.logout, () => initialState),
);
