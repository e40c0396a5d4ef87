import { useRef } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { replace } from '#/core/navigation/navigationService';
import { REPORT_SUCCESS } from '#/core/routes';
import { useRequestSequence } from '#/ui/useRequest';
import { ProblemReportActions, type StoredReport } from '../../../problemReport/problemReportSlice';
import { selectReportStationImage } from '../../stationSelectors';
import { StationActions } from '../../stationSlice';
import { buildStationReport, type Statement } from './buildStationReport';

/** Gives the function that sends a report and then its photo. After a failed upload it repeats only that. */
export function useStationReport() {
  const store = useStore<RootState>();
  const sent = useRef<{ said: string; report?: StoredReport }>(undefined);

  const { run } = useRequestSequence(async (ask, statement: Statement) => {
    const photo = selectReportStationImage()(store.getState());
    const said = JSON.stringify(statement);
    if (sent.current?.said !== said) {
      const report = await buildStationReport(statement, store.getState());
      sent.current = { said, report: await ask(ProblemReportActions.sendProblemReport, report) };
    }
    const problemId = sent.current.report?._id;
    if (!photo.base64 || !problemId) return;
    const fileName = `reportImage${problemId}.jpg`;
    await ask(ProblemReportActions.updateProblemReportPicture, { problemId, data: photo.base64, fileName });
    // Another report may have begun meanwhile.
    if (selectReportStationImage()(store.getState()) === photo)
      store.dispatch(StationActions.saveReportStationImage({}));
  });
  return (statement: Statement) => run(statement).then(() => replace(REPORT_SUCCESS));
}
