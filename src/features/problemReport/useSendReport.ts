import { useDispatch } from 'react-redux';
import { promisifyAction } from '#/core/store/promisifyAction';
import { ProblemReportActions, type ProblemReportBody, type StoredReport } from './problemReportSlice';

/** Gives the function that sends a report. Its promise rejects unless the service has stored it. */
export function useSendReport() {
  const dispatch = useDispatch();
  return promisifyAction<ProblemReportBody, StoredReport>((...request) =>
    dispatch(ProblemReportActions.sendProblemReport(...request)),
  );
}
