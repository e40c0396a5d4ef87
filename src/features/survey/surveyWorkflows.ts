import { call, put } from 'typed-redux-saga';
import { submitSurvey } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { every } from '#/core/workflow/watch';
import { SurveyActions } from './surveySlice';

export function* submitSurveySaga({ data, resolve, reject }: ReturnType<typeof SurveyActions.submitSurvey>) {
  try {
    yield* request(submitSurvey, data);
    yield* put(SurveyActions.submitSurveySuccess());
    yield* put(ISActions.filterItemsIs('news', ({ id }) => id !== data.notificationId));
    resolve?.();
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: SurveyActions.submitSurveyFail,
      errorAction: SurveyActions.submitSurveyError,
      reject,
      extraInfo: { module: 'submitSurveySaga' },
    });
  }
}

export const surveyWatchers = () => [every(SurveyActions.submitSurvey, submitSurveySaga)];
