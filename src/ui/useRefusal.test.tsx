import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setStage } from '#/api/lostAnswers/stages';
import { formError, UNCONFIRMED } from '#/api/rest/handleError';
import { Cancelled } from '#/core/workflow/Cancelled';
import { makeStore } from '#test/makeStore';
import { inStore, renderIn } from '#test/renderIn';
import { Field } from './form/Field';
import { Form } from './form/Form';
import { FormError } from './form/FormError';
import { InputText } from './form/InputText';
import { useRefusal } from './useRefusal';

const DOUBT = 'It may have gone through.';

function lose(key: string) {
  setStage(key, 'doubted');
  return formError({ errorStr: DOUBT, errorCode: UNCONFIRMED, key });
}

test('a refusal is there until it is read, and its doubt until the app knows more', () => {
  const { result } = renderHook(() => useRefusal(), inStore(makeStore()));
  const shown = () => [result.current.refusal?.message, result.current.isInDoubt];
  const seen = (step: () => unknown) => {
    act(() => void step());
    return shown();
  };
  expect(seen(() => result.current.showRefusal(formError({ errorStr: 'No' })))).toEqual(['No', false]);
  expect(seen(() => result.current.showRefusal(new Cancelled()))).toEqual(['No', false]);
  expect(seen(() => result.current.showRefusal(lose('one')))).toEqual([DOUBT, true]);
  expect(seen(() => setStage('another', 'shown'))).toEqual([DOUBT, true]);
  expect(seen(() => result.current.forget())).toEqual([undefined, true]);
  expect(seen(() => result.current.showRefusal(lose('one')))).toEqual([DOUBT, true]);
  expect(seen(() => setStage('one', 'shown'))).toEqual([undefined, false]);
});

test('a form lets go of a doubt when the app knows more, and then shows the next refusal', async () => {
  const refusals = [lose('one'), formError({ errorStr: 'No' })];
  renderIn(
    makeStore(),
    <Form name="transfer" onSubmit={() => Promise.reject(refusals.shift()!)}>
      {({ error, submit }) => (
        <>
          <Text onPress={submit}>Send</Text>
          <FormError error={error} />
        </>
      )}
    </Form>,
  );
  const send = () => act(async () => fireEvent.press(screen.getByText('Send')));
  await send();
  expect(screen.getByRole('alert')).toHaveTextContent(DOUBT);
  act(() => setStage('one', 'shown'));
  expect(screen.queryByRole('alert')).toBeNull();
  await send();
  expect(screen.getByRole('alert')).toHaveTextContent('No');
});

function openTransfer(onSubmit: () => unknown) {
  renderIn(
    makeStore(),
    <Form name="transfer" initialValues={{ amount: '216' }} onSubmit={onSubmit}>
      {({ submit }) => (
        <>
          <Field name="amount" component={InputText} label="Amount" />
          <Text onPress={submit}>Send</Text>
        </>
      )}
    </Form>,
  );
  const amount = screen.getByLabelText('Amount');
  return {
    amount,
    async send(typed: string) {
      fireEvent.changeText(amount, typed);
      fireEvent.press(screen.getByText('Send'));
      await act(() => new Promise((done) => setTimeout(done, 20)));
      expect(amount).toHaveDisplayValue(typed);
    },
  };
}

test.each<[string, string[], string]>([
  ['is empty, whatever it started with', ['205'], ''],
  ['is empty, also after another try was given up', ['205', '205'], ''],
  ['keeps what has been tried since', ['205', '50'], '50'],
])('a form whose request turns out to be done %s', async (_case, tries, left) => {
  const failures = [lose('one')];
  const { amount, send } = openTransfer(
    () => new Promise((_done, reject) => setTimeout(() => reject(failures.pop() ?? new Cancelled()))),
  );
  for (const typed of tries) await send(typed);
  act(() => setStage('one', 'shown'));
  expect(amount).toHaveDisplayValue(left);
  await send('205');
});

const refused = formError({ errorStr: 'No' });

test.each([
  ['was refused with', refused],
  ['was refused with after its user had left', new Cancelled(refused)],
])('a form keeps what another try, which ends the doubt, %s', async (_when, rejection) => {
  let showRefusal = (_failure: unknown) => {};
  const { amount, send } = openTransfer(() => new Promise((_done, reject) => (showRefusal = reject)));
  await send('205');
  await act(async () => showRefusal(lose('one')));
  await send('205');
  act(() => setStage('one', 'shown'));
  await act(async () => showRefusal(rejection));
  expect(amount).toHaveDisplayValue('205');
});
