import { put } from 'typed-redux-saga';
import { submitSurvey } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { every } from '#/core/workflow/watch';
import { SurveyActions } from './surveySlice';

export const submitSurveySaga = serving(SurveyActions, 'submitSurvey', function* (data) {
  yield* request(submitSurvey, data);
  yield* put(SurveyActions.submitSurveySuccess());
  yield* put(ISActions.filterItemsIs('news', ({ id }) => id !== data.notificationId));
});

export const surveyWatchers = () => [every(SurveyActions.submitSurvey, submitSurveySaga)];
