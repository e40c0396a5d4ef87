import { useRef } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { replace } from '#/core/navigation/navigationService';
import { REPORT_SUCCESS } from '#/core/routes';
import { ProblemReportActions, type StoredReport } from '#/features/problemReport/problemReportSlice';
import { useRequestSequence } from '#/ui/useRequest';
import { selectReportStationImage } from '../../stationSelectors';
import { StationActions } from '../../stationSlice';
import { buildReportBody, type StationReport } from './buildReportBody';

/** Gives the function that sends a report and then its photo. After a failed upload it repeats only that. */
export function useStationReport() {
  const store = useStore<RootState>();
  const sent = useRef<{ said: string; stored?: StoredReport }>(undefined);

  const { run } = useRequestSequence(async (ask, report: StationReport) => {
    const photo = selectReportStationImage()(store.getState());
    const said = JSON.stringify(report);
    if (sent.current?.said !== said) {
      const body = await buildReportBody(report, store.getState());
      sent.current = { said, stored: await ask(ProblemReportActions.sendProblemReport, body) };
    }
    const problemId = sent.current.stored?._id;
    if (!photo.base64 || !problemId) return;
    const fileName = `reportImage${problemId}.jpg`;
    await ask(ProblemReportActions.updateProblemReportPicture, { problemId, data: photo.base64, fileName });
    // Another report may have begun meanwhile.
    if (selectReportStationImage()(store.getState()) === photo)
      store.dispatch(StationActions.saveReportStationImage({}));
  });
  return (report: StationReport) => run(report).then(() => replace(REPORT_SUCCESS));
}
