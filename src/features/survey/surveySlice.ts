import type { Reducer } from '@reduxjs/toolkit';
import type { OptionValue } from '#/api/records/newsItem';
import { actionSet } from '#/core/store/actionSet';
import { change } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

/** `values` answers a question where several options can be ticked. */
export type SurveyAnswer = { question_id: string } & ({ value?: OptionValue } | { values: OptionValue[] });

export type SurveyState = { inProgress: boolean; error: unknown };

export const getInitialState = (overrides?: Partial<SurveyState>): SurveyState => ({
  inProgress: false,
  error: '',
  ...overrides,
});
export const initialState = getInitialState();

export const { actions: SurveyActions, types: SurveyTypes } = actionSet('Survey/', {
  ...change('submitSurvey')<{ notificationId: string; answers: SurveyAnswer[] }, void>(),
});

const fail = (_state: SurveyState, { error }: { error: unknown }) => getInitialState({ error });

export const surveyReducer: Reducer<SurveyState> = sliceReducer(
  initialState,
  onRequest(SurveyActions, 'submitSurvey', {
    start: () => getInitialState({ inProgress: true }),
    success: () => initialState,
    fail,
    error: fail,
  }),
  on(UserActions.logout, () => initialState),
);
