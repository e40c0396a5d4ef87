import { combineReducers, configureStore, Tuple, type Middleware } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { formError } from '#/api/rest/handleError';
import { reducers } from '#/app/reducers';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { Cancelled } from '#/core/workflow/Cancelled';
import { simulateAlertPress } from '#/platform/alert/index.web';
import { UNCONFIRMED } from './TransactionData';
import { usePayment } from './usePayment';
import { useRecipientLookup } from './useRecipientLookup';

jest.mock('#/core/navigation/navigationService');

type Request = { paymentId?: string; resolve: (result: unknown) => void; reject: (refusal: unknown) => void };

/** Nobody serves the hook's requests but the test. */
function mount<Result>(useHook: () => Result) {
  const requests: Request[] = [];
  const record: Middleware = () => (next) => (action) => {
    if ((action as Partial<Request>).reject) requests.push(action as Request);
    return next(action);
  };
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(record) });
  return {
    store,
    requests,
    ...renderHook(useHook, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> }),
  };
}

const order = {
  question: { message: 'Sure?' },
  target: { account_email: 'ann@example.com' },
  value: { cash: 5, points: 0, type: 'transfers' },
  party: {},
} as const;

const sayYes = () => act(async () => simulateAlertPress('Yes'));

test('a yes that comes when the form has gone pays nothing', async () => {
  const { result, unmount, requests } = mount(usePayment);
  const outcome = result.current.pay(order).catch((refusal: unknown) => refusal);
  unmount();
  await sayYes();
  expect([await outcome, requests]).toEqual([expect.any(Cancelled), []]);
});

test('who has left the form still hears of a refusal', async () => {
  const { result, unmount, requests, store } = mount(usePayment);
  result.current.pay(order).catch(() => {});
  await sayYes();
  unmount();
  requests[0]!.reject('Not today.');
  expect(store.getState().appNotification.notifications).toMatchObject([{ message: 'Not today.' }]);
});

test('failing analytics do not keep the receipt back', async () => {
  const { result, requests } = mount(usePayment);
  const paying = result.current.pay({ ...order, report: () => Promise.reject(new Error('down')) });
  await sayYes();
  requests[0]!.resolve({});
  await paying;
  expect(navigateAnotherStackWithParams).toHaveBeenCalledTimes(1);
});

test('a payment without an answer stays the same payment until it is confirmed', async () => {
  const { result, requests } = mount(usePayment);
  async function send(cash: number, outcome: 'paid' | 'refused' | typeof UNCONFIRMED) {
    result.current.pay({ ...order, value: { ...order.value, cash } }).catch(() => {});
    await sayYes();
    const { resolve, reject, paymentId } = requests.at(-1)!;
    await act(async () =>
      outcome === 'paid' ? resolve({}) : reject(formError({ errorCode: outcome, errorExtra: null })),
    );
    return paymentId;
  }
  const ids = [await send(5, 'refused'), await send(5, UNCONFIRMED), await send(6, 'paid')];
  ids.push(await send(5, 'refused'), await send(5, 'paid'), await send(5, 'paid'));
  expect(ids.map((id) => ids.indexOf(id))).toEqual([0, 1, 2, 1, 1, 5]);
});

test('an overtaken lookup ends quietly, and leaves the spinner to a newer one', async () => {
  const { result, requests } = mount(useRecipientLookup);
  for (const email of ['ann@example.com', 'bo@example.com']) act(() => void result.current.handleSearch(email));
  await act(async () => requests[0]!.reject(new Cancelled()));
  expect(result.current.status).toBe('running');
  await act(async () => requests[1]!.reject(new Cancelled()));
  expect(result.current.status).toBe('idle');
});
