import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { MissionStatusEnum, TreasureStatusEnum } from '#/api/proto/tobrin/gamification/v1/mission';
import { UserMissionHistoryResponse } from '#/api/proto/tobrin/gamification/v1/service';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { UserActions } from '#/core/user/userSlice';
import { makeStore } from '#test/makeStore';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { MissionsActions } from '../missionsSlice';
import { MissionHistory } from './MissionHistory';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));

const won = { missionCounter: 7, status: MissionStatusEnum.SUCCESS, rewards: [{ xp: 50, points: 5 }] };
const chest = (status: TreasureStatusEnum) => ({
  status,
  expireDate: new Date().toISOString(),
  reward: { xp: 20, points: 10 },
});

const figures = (area: Pick<typeof screen, 'queryAllByText'>) =>
  area.queryAllByText(/^\d+$/).map(({ children }) => Number(children[0]));

test.each([
  ['a claimed chest', { mission: won, treasure: chest(TreasureStatusEnum.CLAIMED) }, [10, 70], [10, 70], false],
  ['a waiting chest', { mission: won, treasure: chest(TreasureStatusEnum.LOCKED) }, [50], [5, 50], true],
  ['no chest and no dates', { mission: won }, [50], [5, 50], false],
  ['a failure without meta', { mission: { ...won, status: MissionStatusEnum.FAILED } }, [50], [], false],
  ['no mission', {}, [], [], false],
])('row and sheet of %s', async (_name, record, inRow, inSheet, expires) => {
  const store = makeStore();
  store.dispatch(MissionsActions.getMissionsHistorySuccess(UserMissionHistoryResponse.create({ results: [record] })));
  await showSheet(<MissionHistory />, store);
  const row = screen.getByRole('button', { name: /Mission/ });
  expect(figures(within(row))).toEqual(inRow);

  fireEvent.press(row);
  await untilAtRest();
  const [sheet] = screen.queryAllByLabelText(/^Mission/);
  expect(sheet ? figures(within(sheet)) : []).toEqual(inSheet);
  expect(Boolean(screen.queryByText('Treasure expires Today'))).toBe(expires);
});

test('the money of a chest is written in the user’s currency', async () => {
  const store = makeStore();
  store.dispatch(AppInfoActions.setAppInfo({ exchangeRates: { EUR: 0.1 } } as never, null));
  store.dispatch(UserActions.updateCurrencySuccess({ data: { currency: 'EUR' } }));
  const treasure = { status: TreasureStatusEnum.CLAIMED, reward: { cash: 30, cashFloat: 30.5 } };
  const results = [{ mission: won, treasure }];
  store.dispatch(MissionsActions.getMissionsHistorySuccess(UserMissionHistoryResponse.create({ results })));
  await showSheet(<MissionHistory />, store);
  expect(screen.getByRole('button', { name: /Mission/ })).toHaveTextContent(/€3.05/);
});

test('only the answer says that there are no missions', async () => {
  const store = makeStore();
  await showSheet(<MissionHistory />, store);
  expect(screen.queryByText('No completed missions')).toBeNull();
  act(() => void store.dispatch(MissionsActions.getMissionsHistorySuccess(UserMissionHistoryResponse.create())));
  expect(screen.getByText('No completed missions')).toBeTruthy();
});

test('a mission of a past year tells which', async () => {
  const store = makeStore();
  const results = [{ mission: { ...won, achieveDate: new Date(2020, 0, 3, 12).toISOString() } }];
  store.dispatch(MissionsActions.getMissionsHistorySuccess(UserMissionHistoryResponse.create({ results })));
  await showSheet(<MissionHistory />, store);
  expect(screen.getByText('Friday, Jan 3, 2020')).toBeTruthy();
});
