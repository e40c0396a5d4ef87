import { screen } from '@testing-library/react-native';
import { normalizeLotteriesHistory } from '#/api/grpc/normalizers';
import { GetLotteriesHistoryResponse } from '#/api/proto/tobrin/gamification/v1/service';
import { getInitialState } from '#/core/user/UserState';
import { SafeAreaProvider } from '#/platform/safeArea';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Shipping } from './Shipping';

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
