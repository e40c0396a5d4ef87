import { useRequest } from '#/ui/useRequest';
import { ProblemReportActions } from './problemReportSlice';

/** Gives the function that sends a report. Its promise rejects unless the service has stored it. */
export const useSendReport = () => useRequest(ProblemReportActions.sendProblemReport).run;
