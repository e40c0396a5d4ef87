import { sendProblemReport, updateProblemReportPicture } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import type { RequestData } from '#/api/rest/Api';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { every } from '#/core/workflow/watch';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { ProblemReportActions, type StoredReport } from './problemReportSlice';

export function* sendProblemReportAnalytics(_result: StoredReport, report?: RequestData) {
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.HELP_FEEDBACK_SENDED, { data: report });
}

export const sendProblemReportSaga = requestSaga(ProblemReportActions, 'sendProblemReport', sendProblemReport, {
  analyticsGenerator: sendProblemReportAnalytics,
});

export const updateProblemReportPictureSaga = serving(
  ProblemReportActions,
  'updateProblemReportPicture',
  function* ({ problemId, data, fileName }) {
    const file = { name: fileName, base64: data };
    return (yield* request(updateProblemReportPicture, { problemId }, { file })).result;
  },
);

export const problemReportWatchers = () => [
  every(ProblemReportActions.sendProblemReport, sendProblemReportSaga),
  every(ProblemReportActions.updateProblemReportPicture, updateProblemReportPictureSaga),
];
