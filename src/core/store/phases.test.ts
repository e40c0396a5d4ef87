import { reduceFrom, stateAfter } from '#test/stateAfter';
import { GuidesActions } from '#/features/guides/guidesSlice';
import { AppActions } from '../app/appSlice';
import { ISActions } from '../infiniteScroll/infiniteScrollSlice';
import { UserActions } from '../user/userSlice';
import { selectIsFailureSilent, selectPhase, selectRequestStatus } from './phases';

const { getGuides, getGuidesSuccess, getGuidesFail, getGuidesError } = GuidesActions;
const answer = getGuidesSuccess({ data: [] });
const online = AppActions.setIsOnline({ networkType: 'wifi' });

test.each([
  ['awaited until it ends', [getGuides()], 'awaited'],
  ['ready after an answer, also an empty one', [getGuides(), answer], 'ready'],
  ['failed after a refusal', [getGuides(), getGuidesFail('No')], 'failed'],
  ['awaited again while it is tried again', [getGuides(), getGuidesError('lost'), getGuides()], 'awaited'],
  ['awaited again when the network is back', [getGuides(), getGuidesError('lost'), online], 'awaited'],
  ['ready while it is refreshed', [answer, getGuides()], 'ready'],
  ['ready when the refresh fails', [answer, getGuides(), getGuidesError('lost')], 'ready'],
  ['ready when it has grown old', [answer, AppActions.dataHaveAged()], 'ready'],
  ['awaited for the next user', [answer, UserActions.logout()], 'awaited'],
])('a fetch is %s', (_case, actions, phase) => {
  expect(selectPhase(getGuides)(stateAfter(...actions))).toBe(phase);
});

test.each([
  ['before anybody asks', [], 'due'],
  ['while it is on its way, however old it is', [answer, getGuides(), AppActions.dataHaveAged(), online], 'asked'],
  ['after an answer, also when the network is back', [getGuides(), answer, online], 'answered'],
  ['after a failure', [answer, getGuides(), getGuidesFail('No')], 'failed'],
  ['after a failure when the network is back', [answer, getGuidesError('lost'), online], 'due'],
  ['when all data have grown old', [answer, AppActions.dataHaveAged()], 'due'],
  ['when it has grown old itself', [answer, AppActions.dataHaveAged([getGuides.type])], 'due'],
  ['when others have grown old', [answer, AppActions.dataHaveAged(['Brands/GET_BRANDS'])], 'answered'],
  ['for the next user', [answer, UserActions.logout()], 'due'],
])('the last step of a fetch %s', (_case, actions, last) => {
  expect(selectRequestStatus(getGuides)(stateAfter(...actions))).toBe(last);
});

const byApp = [AppActions.silenceNextFailure(getGuides.type), getGuides()];

test.each([
  ['that the app repeats is not', [answer, ...byApp], false],
  ['that the app repeats twice is not', [answer, ...byApp, ...byApp], false],
  ['that the user asks for meanwhile is', [answer, ...byApp, getGuides()], true],
  ['that the user waits for already is', [getGuides(), ...byApp], true],
])('a failure of a fetch %s told', (_case, actions, isTold) => {
  expect(!selectIsFailureSilent(getGuidesError('down'))(stateAfter(...actions))).toBe(isTold);
});

test('each feed has a phase of its own, and other actions leave no trace', () => {
  const state = stateAfter(ISActions.getIsDataSuccess('news', []), ISActions.getIsDataFail('history', 'No'));
  const phaseOf = (key: string) => selectPhase(ISActions.getIsData, key)(state);
  expect(['news', 'history', 'historyPending'].map(phaseOf)).toEqual(['ready', 'failed', 'awaited']);
  expect(reduceFrom(state, AppActions.setAppReady()).phases).toBe(state.phases);
  const emptied = reduceFrom(state, ISActions.cleanIs('news'));
  expect(['news', 'history'].map((key) => selectRequestStatus(ISActions.getIsData, key)(emptied))).toEqual([
    'due',
    'failed',
  ]);
});
