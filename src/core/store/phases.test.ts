import { reduceFrom, stateAfter } from '#test/stateAfter';
import { AppActions } from '#/core/app/appSlice';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { GuidesActions } from '#/features/guides/guidesSlice';
import { UserActions } from '../user/userSlice';
import { selectPhase } from './phases';

const { getGuides, getGuidesSuccess, getGuidesFail, getGuidesError } = GuidesActions;
const answer = getGuidesSuccess({ data: [] });

test.each([
  ['awaited until it ends', [getGuides()], 'awaited'],
  ['ready after an answer, also an empty one', [getGuides(), answer], 'ready'],
  ['failed after a refusal', [getGuides(), getGuidesFail('No')], 'failed'],
  ['awaited again while it is tried again', [getGuides(), getGuidesError('lost'), getGuides()], 'awaited'],
  ['ready while it is refreshed', [answer, getGuides()], 'ready'],
  ['ready when the refresh fails', [answer, getGuides(), getGuidesError('lost')], 'ready'],
  ['awaited for the next user', [answer, UserActions.logout()], 'awaited'],
])('a fetch is %s', (_case, actions, phase) => {
  expect(selectPhase(getGuides)(stateAfter(...actions))).toBe(phase);
});

test('each feed has its own, and other actions leave no trace', () => {
  const state = stateAfter(ISActions.getIsDataSuccess('news', []), ISActions.getIsDataFail('history', 'No'));
  const phaseOf = (key: string) => selectPhase(ISActions.getIsData, key)(state);
  expect(['news', 'history', 'historyPending'].map(phaseOf)).toEqual(['ready', 'failed', 'awaited']);
  expect(reduceFrom(state, AppActions.setAppReady()).phases).toBe(state.phases);
});
