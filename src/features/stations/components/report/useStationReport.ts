import { useRef } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { replace } from '#/core/navigation/navigationService';
import { REPORT_SUCCESS } from '#/core/routes';
import { useRequest } from '#/ui/useRequest';
import { ProblemReportActions, type StoredReport } from '../../../problemReport/problemReportSlice';
import { useSendReport } from '../../../problemReport/useSendReport';
import { selectReportStationImage } from '../../stationSelectors';
import { StationActions } from '../../stationSlice';
import { buildStationReport, type Statement } from './buildStationReport';

/** Gives the function that sends a report and then its photo. After a failed upload it repeats only that. */
export function useStationReport() {
  const store = useStore<RootState>();
  const sendReport = useSendReport();
  const { run: sendPicture } = useRequest(ProblemReportActions.updateProblemReportPicture);
  const sent = useRef<{ said: string; report?: StoredReport }>(undefined);

  return async (statement: Statement) => {
    const said = JSON.stringify(statement);
    if (sent.current?.said !== said) {
      sent.current = { said, report: await sendReport(await buildStationReport(statement, store.getState())) };
    }
    const problemId = sent.current.report?._id;
    const { base64: data } = selectReportStationImage()(store.getState());
    if (data && problemId) {
      await sendPicture({ problemId, data, fileName: `reportImage${problemId}.jpg` });
      store.dispatch(StationActions.saveReportStationImage({}));
    }
    replace(REPORT_SUCCESS);
  };
}
