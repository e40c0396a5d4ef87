import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { Action, Middleware } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { setStage } from '#/api/lostAnswers/stages';
import type { BankAccount } from '#/api/records/bank';
import { formError, SERVER_NOT_AVAILABLE, UNCONFIRMED } from '#/api/rest/handleError';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { replaceScreen } from '#/core/navigation/navigationService';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { useMoney } from '#/features/balance/useMoney';
import { BankAccountsActions } from '#/features/bankAccounts/bankAccountsSlice';
import { useCampaignDonation } from '#/features/charities/useCampaignDonation';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { changedResult } from '#test/stateAfter';
import type { TransactionData } from './TransactionData';
import { TransactionActions } from './transactionSlice';
import { useAskBeforePaying } from './useAskBeforePaying';
import { usePayment } from './usePayment';
import { useRecipientLookup } from './useRecipientLookup';
import { useWithdrawal } from './useWithdrawal';

jest.mock('#/core/navigation/navigationService');

type Request = { resolve: (result: unknown) => void; reject: (refusal: unknown) => void };

/** Nobody serves the hook's requests but the test. */
function mount<Result>(useHook: () => Result, screen?: Partial<NavigationProp<ParamListBase>>) {
  const requests: Request[] = [];
  const record: Middleware = () => (next) => (action) => {
    if ((action as Partial<Request>).reject) requests.push(action as Request);
    return next(action);
  };
  const store = makeStore({ middleware: record });
  const { wrapper: InStore } = inStore(store);
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext value={screen as NavigationProp<ParamListBase>}>
      <InStore>{children}</InStore>
    </NavigationContext>
  );
  return { store, requests, ...renderHook(useHook, { wrapper }) };
}

const order = {
  amount: 5,
  balance: 20,
  question: { message: 'Sure?' },
  target: { account_email: 'ann@example.com' },
  value: { cash: 5, points: 0, type: 'transfers' },
  party: {},
} as const;

afterEach(jest.clearAllMocks);

const sayYes = () => act(async () => simulateAlertPress('Yes'));

test.each([
  ['25.', 20],
  [25, 20],
  ['5', NaN],
])('%j is not sent out of %d', async (amount, balance) => {
  const { result } = mount(usePayment);
  await expect(result.current.pay({ ...order, amount, balance })).rejects.toThrow('exceeds');
});

test('a yes that comes when the form has gone pays nothing', async () => {
  const { result, unmount, requests } = mount(usePayment);
  const outcome = result.current.pay(order).catch((refusal: unknown) => refusal);
  unmount();
  await sayYes();
  expect([await outcome, requests]).toEqual([expect.any(Cancelled), []]);
});

test.each([
  ['a refusal', 'reject', 'Not today.', { message: 'Not today.' }],
  [
    'the payment',
    'resolve',
    { ...order, value: { type: 'transfers', cash: 0, points: '5' } },
    { title: 'Transfer, 5 Coins', message: 'Your transaction has gone through.', link: 'history' },
  ],
] as const)('who has left the form still hears of %s', async (_what, end, outcome, notice) => {
  const { result, unmount, requests, store } = mount(usePayment);
  const onPaid = jest.fn();
  const paying = result.current.pay({ ...order, onPaid }).catch((refusal: unknown) => refusal);
  await sayYes();
  unmount();
  requests[0]![end](outcome);
  expect(await paying).toBeInstanceOf(Cancelled);
  expect(store.getState().appNotification.notifications).toMatchObject([notice]);
  expect(onPaid).toHaveBeenCalledTimes(end === 'resolve' ? 1 : 0);
});

test.each([
  ['closes once that is found', 'shown', []],
  ['stays when that was refused', 'refused', [expect.anything()]],
] as const)('the question whether to pay again what got lost %s', async (_when, stage, questions) => {
  const { result } = mount(useAskBeforePaying);
  const answered = result.current(stage, 'Pay?', '', [{ text: 'No', style: 'cancel' }, { text: 'Yes' }]);
  act(() => setStage(stage, stage));
  expect(openAlerts).toEqual(questions);
  if (questions.length) await act(async () => simulateAlertPress('No'));
  expect(await answered).toBe(false);
});

test('two presses pay once, and the receipt follows the payment', async () => {
  const { result, requests } = mount(usePayment);
  const presses = [result.current.pay(order), result.current.pay(order)];
  await sayYes();
  expect(requests).toHaveLength(1);
  expect(replaceScreen).not.toHaveBeenCalled();
  await act(async () => requests[0]!.resolve({}));
  await Promise.all(presses);
  expect(replaceScreen).toHaveBeenCalledTimes(1);
});

test('a lost donation can be tried again until it is found, and then is one', async () => {
  const { result, requests } = mount(() => useCampaignDonation({ _id: 'beaches' }, 5));
  const shown = () => [result.current.refusal, result.current.isAsking, result.current.isDonated];
  async function refuse(errorStr: string, key?: string) {
    act(() => result.current.donate());
    act(() => (key ? setStage(key, 'doubted') : setStage('one', 'refused')));
    expect(shown()).toEqual([undefined, expect.any(Boolean), false]);
    await act(async () => requests.pop()!.reject(formError({ errorStr, errorCode: UNCONFIRMED, key })));
    return shown();
  }
  expect(await refuse('Who knows?', 'one')).toEqual(['Who knows?', true, false]);
  expect(await refuse('No')).toEqual(['No', true, false]);
  expect(await refuse('Who knows?', 'two')).toEqual(['Who knows?', true, false]);
  act(() => setStage('two', 'shown'));
  expect(shown()).toEqual([undefined, false, true]);
});

test.each([
  ['made', undefined],
  ['lost, and found', 'away'],
])('a donation that was %s while another screen lay over it can’t be made again', async (_how, key) => {
  const isFocused = jest.fn(() => true);
  const { result, requests } = mount(() => useCampaignDonation({ _id: 'beaches' }, 5), { isFocused });
  act(() => result.current.setIsAsking(true));
  act(() => result.current.donate());
  isFocused.mockReturnValue(false);
  if (key) setStage(key, 'doubted');
  await act(async () =>
    key ? requests[0]!.reject(formError({ errorStr: 'Who knows?', key })) : requests[0]!.resolve(order),
  );
  expect(result.current.isDonated).toBe(!key);
  if (key) act(() => setStage(key, 'shown'));
  expect(result.current).toMatchObject({ isAsking: false, isDonated: true });
});

test('the whole balance, typed in another currency, is no hair more than the balance', () => {
  const { result, store } = mount(useMoney);
  act(() => {
    store.dispatch(AppInfoActions.setAppInfo({ params: {}, exchangeRates: { EUR: 0.088 } }, null));
    store.dispatch(UserActions.updateProfileSuccess({ data: { currency: 'EUR' } }));
    store.dispatch(BalanceActions.setBalanceFromStorage({ cash: 12.5 }));
  });
  expect(result.current.toBase('1.1')).toBeGreaterThan(12.5);
  expect(result.current.toBaseWithinBalance('1.1')).toBe(12.5);
});

test('money can’t go to an account that is no longer there', () => {
  const { result, store } = mount(useWithdrawal);
  const keep = (...ids: number[]) =>
    act(() => {
      const accounts = ids.map((id) => ({ id }) as BankAccount);
      store.dispatch(BankAccountsActions.getAccountsSuccess(changedResult(accounts)));
    });
  const isRefused = () =>
    'target' in result.current.validate({ target: 1 }, { intl: { formatMessage: () => 'Not there' } });
  keep(1, 2);
  expect(isRefused()).toBe(false);
  keep(2);
  expect(isRefused()).toBe(true);
});

test('a withdrawal on its way is judged by the balance that it was taken from', () => {
  const { result, store } = mount(useWithdrawal);
  const dispatch = (...actions: Action[]) => act(() => actions.forEach((action) => store.dispatch(action)));
  const isRefused = () =>
    'amount' in result.current.validate({ amount: '80' }, { intl: { formatMessage: () => 'No' } });
  dispatch(
    AppInfoActions.setAppInfo({ params: { REDEEMS_FEE: 5 }, exchangeRates: { SEK: 1 } }, null),
    UserActions.updateProfileSuccess({ data: { currency: 'SEK' } }),
    BalanceActions.setBalanceFromStorage({ cash: 80 }),
  );
  expect(isRefused()).toBe(false);
  dispatch(TransactionActions.run({} as TransactionData), BalanceActions.setBalanceFromStorage({ cash: 0 }));
  expect(isRefused()).toBe(false);
  dispatch(TransactionActions.runError(undefined));
  expect(isRefused()).toBe(true);
});

test('an overtaken lookup ends quietly, and leaves the spinner to a newer one', async () => {
  const { result, requests } = mount(useRecipientLookup);
  for (const email of ['ann@example.com', 'bo@example.com']) act(() => void result.current.handleSearch(email));
  await act(async () => requests[0]!.reject(new Cancelled()));
  expect(result.current.status).toBe('running');
  await act(async () => requests[1]!.reject(new Cancelled()));
  expect(result.current.status).toBe('idle');
});

test.each([
  ['nobody has this address', { errorStr: 'User not found.' }, 'notFound'],
  ['the network is gone', {}, 'idle'],
  ['the service is down', { errorStr: SERVER_NOT_AVAILABLE, errorCode: SERVER_NOT_AVAILABLE }, 'idle'],
])('a lookup finds nobody only if %s', async (_why, refusal, status) => {
  const { result, requests } = mount(useRecipientLookup);
  act(() => void result.current.handleSearch('ann@example.com'));
  await act(async () => requests[0]!.reject(formError(refusal)));
  expect(result.current.status).toBe(status);
});
