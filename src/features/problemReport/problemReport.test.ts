import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { accessToken } from '#/api/token/accessToken';
import { reducers } from '#/app/reducers';
import { AppActions } from '#/core/app/appSlice';
import { LOCAL_SERVER } from '#/core/config/settings';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { promisifyAction } from '#/core/store/promisifyAction';
import { runWatchers } from '#/core/workflow/runWatchers';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { ProblemReportActions, type StoredReport } from './problemReportSlice';
import { problemReportWatchers } from './problemReportWorkflows';

let sandbox: RunningSandbox;
let app: ReturnType<typeof startApp>;

/** The app looks for the service where it is by default; the sandbox of this test is elsewhere. */
const { fetch } = globalThis;
globalThis.fetch = (address, options) => fetch(String(address).replace(LOCAL_SERVER, sandbox.url), options);

function startApp() {
  const workflows = createSagaMiddleware();
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(workflows) });
  workflows.run(runWatchers, problemReportWatchers(), (failure) => {
    throw failure;
  });
  return store;
}

const ask = <Data, Result>(
  creator: (data: Data, resolve?: Resolve<Result>, reject?: Reject) => { type: string },
  data: Data,
) => promisifyAction<Data, Result>((...request) => app.dispatch(creator(...request)))(data);
const send = (problem: string) => ask(ProblemReportActions.sendProblemReport, { problem, collectedData: { a: 1 } });
const addPicture = (problemId: string) =>
  ask(ProblemReportActions.updateProblemReportPicture, { problemId, data: 'AAAA', fileName: 'bin.jpg' });
const state = () => app.getState().problemReport;

beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.stop());
beforeEach(() => {
  sandbox.steer.reset();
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

test('offline, both tell so and end', async () => {
  app.dispatch(AppActions.setIsOffline());
  await expect(send('app_crash')).rejects.toMatchObject({ errors: { _error: '' } });
  expect(state()).toMatchObject({ inProgress: false, isSuccessModalVisible: false });
  await expect(addPicture('1')).rejects.toMatchObject({ errors: { _error: '' } });
});
