import { reduceFrom, refusedWith, stateAfter } from '#test/stateAfter';
import { selectUserTrophyCase } from './challengesSelectors';
import { ChallengeActions, type ChallengeHistoryRecord, type ChallengeRecord } from './challengesSlice';
import {
  selectChallengesAndLotteries,
  selectChallengesAndLotteriesForRedDot,
  selectChallengesAndLotteriesGrouped,
  selectIsGettingStartedAchieved,
} from './combinedSelectors';
import { LotteryActions, type LotteryRecord } from './lotteriesSlice';
import { TrophiesActions } from './trophiesSlice';

const challenges = (...list: object[]) =>
  ChallengeActions.getChallengesSuccess(list.map((fields) => ({ showInList: true, ...fields }) as ChallengeRecord));
const ids = (list: { id: string }[]) => list.map(({ id }) => id);

afterEach(() => jest.useRealTimers());

test('challenges and lotteries are sorted together, and only when they change', () => {
  const state = stateAfter(
    challenges(
      { id: 'locked', order: '1', challengeStatus: 'LOCKED' },
      { id: 'review', order: '2', challengeStatus: 'UNDER_REVIEW' },
      { id: 'twelve', order: '12b', challengeStatus: 'SUCCESS' },
      { id: 'ten', order: '10' },
      { id: 'nine', order: '9', challengeStatus: 'PENDING' },
      { id: 'unordered', order: '' },
      { id: 'hidden', showInList: false },
    ),
    LotteryActions.getActiveLotteriesSuccess([{ id: 'lottery', order: 9 } as LotteryRecord]),
  );
  const select = selectChallengesAndLotteries();
  const list = select(state);
  expect(ids(list)).toEqual(['unordered', 'nine', 'lottery', 'ten', 'twelve', 'review', 'locked']);
  expect(select(reduceFrom(state, ChallengeActions.getChallenges()))).toBe(list);
});

test('groups follow the order of their categories', () => {
  const within = (id: string, category: string, order: number) => ({ id, category: { id: category, order } });
  const state = stateAfter(
    challenges(
      within('a', 'late', 2),
      within('b', 'early', 1),
      { id: 'c' },
      within('d', 'late', 0),
      within('e', '7', 1),
      within('f', '', 0),
    ),
  );
  expect(selectChallengesAndLotteriesGrouped()(state).map(({ data }) => ids(data))).toEqual([['e'], ['b'], ['a', 'd']]);
});

test('the red dot is for those whose first day began after the previous visit', () => {
  const may = (day: number, hour: number) => new Date(2026, 4, day, hour).toISOString();
  jest.useFakeTimers({ now: new Date(may(10, 12)) });
  const starts = {
    yesterday: may(9, 20),
    morning: may(10, 9),
    tonight: may(10, 22),
    tomorrow: may(11, 9),
    unknown: '',
  };
  const state = stateAfter(challenges(...Object.entries(starts).map(([id, startDate]) => ({ id, startDate }))));
  const appSettings = { ...state.appSettings, prevLastOpenTime: may(9, 15) };
  expect(ids(selectChallengesAndLotteriesForRedDot()({ ...state, appSettings }))).toEqual(['morning', 'tonight']);
});

test.each([true, false])('getting started is achieved unless it is listed (%s)', (showInList) => {
  const state = stateAfter(challenges({ systemId: 'first_recycling_challange', showInList }));
  expect(selectIsGettingStartedAchieved()(state)).toBe(!showInList);
});

test('the trophy case holds the first ten that may be shown', () => {
  const history = [
    { isActive: false },
    { trophyType: 'streak' },
    { showInUserTrophies: false },
    ...Array(11).fill({}),
  ].map(
    (fields, index) =>
      ({ id: `${index}`, isActive: true, showInUserTrophies: true, ...fields }) as ChallengeHistoryRecord,
  );
  const state = stateAfter(ChallengeActions.getUsersChallengesHistorySuccess(history));
  expect(selectUserTrophyCase()(state)).toEqual(history.slice(3, 13));
});

test.each([
  [refusedWith({ error_code: 'full' }), { error_code: 'full' }],
  [refusedWith({ error: 'No' }), null],
  [{ error: null }, null],
])('only a refusal with a code is kept of a failed validation (%#)', (error, kept) => {
  const state = stateAfter(
    ...[refusedWith({ error_code: 'old' }), error].map((one) => TrophiesActions.validateTrophyError(one)),
  );
  expect(state.trophies.trophyValidationStatusError).toEqual(kept);
});
