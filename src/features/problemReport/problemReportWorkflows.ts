import { sendProblemReport, updateProblemReportPicture } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import type { RequestData } from '#/api/rest/Api';
import { every } from '#/core/workflow/watch';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { photoSagaCreator } from '#/api/rest/photoSagaCreator';
import { ProblemReportActions, type StoredReport } from './problemReportSlice';

export function* sendProblemReportAnalytics(_result: StoredReport, report?: RequestData) {
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.HELP_FEEDBACK_SENDED, { data: report });
}

export const sendProblemReportSaga = endpointSagaCreator({
  endpoint: sendProblemReport,
  success: ProblemReportActions.sendProblemReportSuccess,
  fail: ProblemReportActions.sendProblemReportFail,
  error: ProblemReportActions.sendProblemReportError,
  analyticsGenerator: sendProblemReportAnalytics,
});

export const updateProblemReportPictureSaga = photoSagaCreator({
  module: 'updateProblemReportPictureSaga',
  endpoint: updateProblemReportPicture,
});

export const problemReportWatchers = () => [
  every(ProblemReportActions.sendProblemReport, sendProblemReportSaga),
  every(ProblemReportActions.updateProblemReportPicture, updateProblemReportPictureSaga),
];
