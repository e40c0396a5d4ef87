import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { ProblemReportActions, type StoredReport } from './problemReportSlice';
import { problemReportWatchers } from './problemReportWorkflows';

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;

const startApp = () => makeStore({ watchers: problemReportWatchers() });

const send = (problem: string) => app.ask(ProblemReportActions.sendProblemReport, { problem, collectedData: { a: 1 } });
const addPicture = (problemId: string) =>
  app.ask(ProblemReportActions.updateProblemReportPicture, { problemId, data: 'AAAA', fileName: 'bin.jpg' });
const state = () => app.getState().problemReport;

beforeEach(() => {
  accessToken.value = issueToken(sandbox.state, demoUser);
  app = startApp();
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
});

test('a report is stored, and gets its picture afterwards', async () => {
  const report = (await send('problem_stationReport')) as StoredReport;
  expect(report).toMatchObject({ data: { problem: 'problem_stationReport', collectedData: { a: 1 } } });
  expect(state()).toMatchObject({ inProgress: false, isSuccessModalVisible: false });
  expect(await addPicture(report._id)).toMatchObject({ data: { picture: { source: expect.any(String) } } });
  await expect(addPicture('nobody’s')).rejects.toMatchObject({ errors: { _error: 'There is no such report.' } });

  await send('problem_packageReport');
  expect(state().isSuccessModalVisible).toBe(true);
  app.dispatch(ProblemReportActions.setStatusSuccessModal(false));
  expect(state().isSuccessModalVisible).toBe(false);
});

test('offline, a report and its picture tell so and end', async () => {
  app.dispatch(AppActions.setIsOffline());
  await expect(send('app_crash')).rejects.toMatchObject({ errors: { _error: '' } });
  expect(state()).toMatchObject({ inProgress: false, isSuccessModalVisible: false });
  await expect(addPicture('1')).rejects.toMatchObject({ errors: { _error: '' } });
});
