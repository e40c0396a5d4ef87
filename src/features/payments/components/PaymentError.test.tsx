import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { formError } from '#/api/rest/handleError';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { Form } from '#/ui/form/Form';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { TransactionActions } from '../transactionSlice';
import { PaymentError } from './PaymentError';

test('a form says that its payment may have gone through until a notice says that it has', async () => {
  const store = makeStore();
  const lose = async () => {
    store.dispatch(TransactionActions.runError({ key: 'lost' }));
    throw formError({ errorStr: 'It may have gone through.', errorExtra: null });
  };
  renderIn(
    store,
    <Form name="transfer" onSubmit={lose}>
      {({ error, submit }) => (
        <>
          <Text onPress={submit}>Send</Text>
          <PaymentError error={error} />
        </>
      )}
    </Form>,
  );
  const isToldAfterNoticeOf = (key?: string) => {
    act(() => void store.dispatch(AppNotificationActions.addNotification({ message: 'Paid', key })));
    return Boolean(screen.queryByText('It may have gone through.'));
  };
  await act(async () => fireEvent.press(screen.getByText('Send')));
  expect([undefined, 'another', 'lost'].map(isToldAfterNoticeOf)).toEqual([true, true, false]);
});
