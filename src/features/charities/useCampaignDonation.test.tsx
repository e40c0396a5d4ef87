import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { formError } from '#/api/rest/handleError';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { TransactionActions } from '#/features/payments/transactionSlice';
import { makeStore } from '#test/makeStore';
import { useCampaignDonation } from './useCampaignDonation';

test('a donation may have gone through until a notice says that it has', async () => {
  const run = jest.spyOn(TransactionActions, 'run');
  const store = makeStore();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => useCampaignDonation({ _id: 'beaches' } as never, 5), { wrapper });
  const maybe = 'It may have gone through.';
  act(() => result.current.donate());
  await act(async () => {
    store.dispatch(TransactionActions.runError({ key: 'lost' }));
    run.mock.lastCall![2]!(formError({ errorStr: maybe, errorExtra: null }));
  });
  const refusalAfter = (action: { type: string }) => {
    act(() => void store.dispatch(action));
    return result.current.refusal;
  };
  const { addNotification, clearNotification } = AppNotificationActions;
  expect(refusalAfter(addNotification({ message: 'Paid', key: 'another' }))).toBe(maybe);
  expect(refusalAfter(addNotification({ message: 'Paid', key: 'lost' }))).toBe('');
  expect(refusalAfter(clearNotification(store.getState().appNotification.notifications.at(-1)!.id))).toBe('');
});
