import { act, fireEvent, screen } from '@testing-library/react-native';
import { normalizeLotteriesHistory } from '#/api/grpc/normalizers';
import {
  LotteryHistory_LotteryStatusEnum as Stage,
  LotteryPrizeData_WinnersDataStatusEnum as PrizeStatus,
} from '#/api/proto/tobrin/gamification/v1/lottery';
import { GetLotteriesHistoryResponse } from '#/api/proto/tobrin/gamification/v1/service';
import { getInitialState } from '#/core/user/UserState';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { SafeAreaProvider } from '#/platform/safeArea';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { showSheet, untilAtRest } from '#test/sheetStage';
import type { ContactDetails } from '../contactDetails';
import { Shipping } from './Shipping';
import { ShippingConfirm } from './ShippingConfirm';

test.each([
  ['Berg', 'Kim Berg'],
  ['Flitt', ''],
])('a prize is sent to the user, and not to the name that a registration by e-mail gives (%s)', (last_name, filled) => {
  const [lottery] = normalizeLotteriesHistory(GetLotteriesHistoryResponse.create({ results: [{ id: 'bike' }] }));
  const user = { ...getInitialState(), id: 1, first_name: 'Kim', last_name };
  renderIn(
    makeStore({ preloadedState: { user } }),
    <SafeAreaProvider>
      <Shipping lottery={lottery} />
    </SafeAreaProvider>,
  );
  expect(screen.getByLabelText('Full name')).toHaveDisplayValue(filled);
});

test('a copied e-mail address is taken without what came along', () => {
  const [lottery] = normalizeLotteriesHistory(GetLotteriesHistoryResponse.create({ results: [{ id: 'bike' }] }));
  renderIn(
    makeStore(),
    <SafeAreaProvider>
      <Shipping lottery={lottery} />
    </SafeAreaProvider>,
  );
  fireEvent.changeText(screen.getByLabelText('Email'), '\u200fkim@example.com ');
  expect(screen.getByLabelText('Email')).toHaveDisplayValue('kim@example.com');
});

test('a claim whose answer got lost is told once the history has it', async () => {
  const history = (status: PrizeStatus) => {
    const prizesData = [{ level: 1, isWinner: true, status, prize: { text: 'A bicycle' } }];
    const results = [{ id: 'bike', status: Stage.DONE, prizesData }];
    return normalizeLotteriesHistory(GetLotteriesHistoryResponse.create({ results }));
  };
  const store = makeStore();
  const [lottery] = history(PrizeStatus.PENDING);
  await showSheet(<ShippingConfirm lottery={lottery} contactDetails={{} as ContactDetails} />, store);
  expect(screen.queryByText('Claimed: A bicycle')).toBeNull();
  act(() => void store.dispatch(LotteryActions.getLotteriesHistorySuccess(history(PrizeStatus.CLAIMED))));
  await untilAtRest();
  expect(screen.getByText('Claimed: A bicycle')).toBeTruthy();
});
