import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { setStage } from '#/api/lostAnswers/stages';
import { formError, UNCONFIRMED } from '#/api/rest/handleError';
import { selectFormValues } from '#/core/form/formSelectors';
import { FormActions, type FormValues } from '#/core/form/formSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { simulateAppState } from '#/platform/appState/index.web';
import { simulateKeyboard } from '#/platform/keyboard/index.web';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Field } from './Field';
import { Form } from './Form';
import { FormError } from './FormError';
import { InputText } from './InputText';
import type { FormStatus } from './useFormStatus';

const failure = (errorStr: string) => formError({ errorStr });

/** A form with the two fields `email` and `name`, the second one only on demand. */
function open(props: Partial<ComponentProps<typeof Form<FormValues>>> = {}) {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  let form!: FormStatus;
  const draw = ({ withName = true, ...changed }: typeof props & { withName?: boolean } = {}) => (
    <Form name="test" onSubmit={() => undefined} {...props} {...changed}>
      {(status) => {
        form = status;
        return (
          <>
            <Text>{status.error}</Text>
            <Field name="email" component={InputText} label="Email" />
            {withName && <Field name="name" component={InputText} label="Name" />}
          </>
        );
      }}
    </Form>
  );
  const { rerender, unmount } = renderIn(store, draw());
  return {
    actions,
    unmount,
    again: () => renderIn(store, draw()),
    status: () => form,
    stored: () => selectFormValues('test')(store.getState()),
    submit: () => act(async () => form.submit()),
    update: (changed: Parameters<typeof draw>[0]) => rerender(draw(changed)),
  };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

test('the store follows the values until the form closes', () => {
  const { actions, stored, status, unmount } = open({ initialValues: { email: 'a@b.se' } });
  expect(stored()).toEqual({ email: 'a@b.se' });
  type('Name', 'Flitt');
  expect(stored()).toEqual({ email: 'a@b.se', name: 'Flitt' });
  expect(actions).toContainEqual(FormActions.change('test', 'name', 'Flitt'));
  act(() => status().reset());
  expect(stored()).toEqual({ email: 'a@b.se' });
  unmount();
  expect(stored()).toBeUndefined();
});

test('kept values outlive the form and are there when it opens again', () => {
  const { unmount, stored, again } = open({ keepValues: true });
  type('Name', 'Flitt');
  unmount();
  expect(stored()).toEqual({ name: 'Flitt' });
  again();
  expect(screen.getByLabelText('Name')).toHaveDisplayValue('Flitt');
});

test('an emptied field is absent again, unless it started with a value', () => {
  const { stored, status } = open({ initialValues: { email: 'a@b.se' } });
  type('Name', 'x');
  type('Name', '');
  expect(stored()?.name).toBeUndefined();
  expect(status().pristine).toBe(true);
  type('Email', '');
  expect(stored()?.email).toBe('');
  expect(status().pristine).toBe(false);
});

test('an error shows once its field has been left, and counts only while the field is there', () => {
  const { status, update } = open({ validate: ({ name }) => ({ name: name ? undefined : 'Needed.' }) });
  expect(status().invalid).toBe(true);
  expect(screen.queryByText('Needed.')).toBeNull();
  fireEvent(screen.getByLabelText('Name'), 'blur');
  expect(screen.getByText('Needed.')).toBeVisible();
  update({ withName: false });
  expect(status().invalid).toBe(false);
  update({ withName: true });
  expect(status().invalid).toBe(true);
  update({ validate: () => ({}) });
  expect(status().invalid).toBe(false);
});

test('an error shows once the keyboard is closed, though Android leaves the box its focus', () => {
  open({ validate: ({ email, name }) => ({ email: email ? 'No address.' : 'Needed.', name: 'Needed.' }) });
  const closeKeyboard = () => [300, 0].forEach((height) => act(() => simulateKeyboard(height)));
  fireEvent(screen.getByLabelText('Email'), 'focus');
  closeKeyboard();
  expect(screen.queryByText('Needed.')).toBeNull();
  type('Email', 'x');
  closeKeyboard();
  expect(screen.getByText('No address.')).toBeVisible();
  expect(screen.queryByText('Needed.')).toBeNull();
});

test('no error shows because the system has closed the keyboard of an app that was left', () => {
  open({ validate: () => ({ email: 'No address.' }) });
  fireEvent(screen.getByLabelText('Email'), 'focus');
  type('Email', 'x');
  act(() => simulateKeyboard(300));
  act(() => simulateAppState('background'));
  act(() => simulateKeyboard(0));
  act(() => simulateAppState('active'));
  expect(screen.queryByText('No address.')).toBeNull();
});

test('an invalid form shows all its errors in place of submitting', async () => {
  const onSubmit = jest.fn();
  const { submit } = open({ onSubmit, validate: () => ({ email: 'No.' }) });
  await submit();
  expect(screen.getByText('No.')).toBeVisible();
  expect(onSubmit).not.toHaveBeenCalled();
});

describe('a submission', () => {
  test('fails with the message of the server, which the next change ends', async () => {
    const { status, submit } = open({ onSubmit: () => Promise.reject(failure('Taken.')) });
    await submit();
    expect(status()).toMatchObject({ error: 'Taken.', invalid: false, submitting: false, submitSucceeded: false });
    type('Email', 'b');
    expect(status().error).toBeUndefined();
  });

  test.each([[undefined], [failure('')]])('that is called off has neither message nor success', async (reason) => {
    const { status, submit } = open({ onSubmit: () => Promise.reject(reason) });
    await submit();
    expect(status()).toMatchObject({ error: undefined, invalid: false, submitSucceeded: false });
  });

  test('succeeds, also when the saved values come back as the initial ones', async () => {
    let settle!: () => void;
    const { status, submit, update } = open({
      reinitialize: true,
      onSubmit: () => new Promise<void>((done) => (settle = done)),
    });
    type('Email', 'new@b.se');
    await submit();
    expect(status().submitting).toBe(true);
    update({ initialValues: { email: 'new@b.se' } });
    await act(async () => settle());
    expect(status()).toMatchObject({ submitting: false, submitSucceeded: true, pristine: true });
    type('Email', 'newer@b.se');
    expect(status().submitSucceeded).toBe(false);
  });
});

test('only a reinitialized form follows its initial values', () => {
  const { status, update } = open({ initialValues: { email: 'a', tags: ['x'] } });
  update({ initialValues: { email: 'b' } });
  expect(status().values.email).toBe('a');
  update({ initialValues: { email: 'b' }, reinitialize: true });
  expect(status().values.email).toBe('b');
  type('Email', 'typed');
  update({ initialValues: { email: 'b' }, reinitialize: true });
  expect(status().values.email).toBe('typed');
});

test('the server is asked when its field changes and before a submission', async () => {
  const run = jest.fn(async ({ email }: FormValues) => {
    if (email === 'bad') throw { email: 'Unknown code.' };
    if (email === 'offline') throw { email: undefined };
  });
  const onSubmit = jest.fn();
  const { status, submit } = open({ onSubmit, serverCheck: { fields: ['email'], run } });
  await act(async () => type('Email', 'bad'));
  expect(status().invalid).toBe(true);
  run.mockClear();
  await act(async () => type('Name', 'x'));
  expect(run).not.toHaveBeenCalled();

  await act(async () => type('Email', 'offline'));
  expect(status().invalid).toBe(false);
  await submit();
  expect(onSubmit).not.toHaveBeenCalled();
  await act(async () => type('Email', 'good'));
  await submit();
  expect(onSubmit).toHaveBeenCalledWith({ email: 'good', name: 'x' });
});

function lose(key: string) {
  setStage(key, 'doubted');
  return formError({ errorStr: 'Who knows?', errorCode: UNCONFIRMED, key });
}

test('a form lets go of a doubt when the app knows more, and then shows the next refusal', async () => {
  const refusals = [lose('one'), failure('No')];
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
  expect(screen.getByRole('alert')).toHaveTextContent('Who knows?');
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

test.each<[what: string, tries: string[], left: string, hasLeft: boolean, next?: Error]>([
  ['is empty, whatever it started with', ['205'], '', false],
  ['is empty for who had left it, too', ['205'], '', true],
  ['is empty, also after another try was given up', ['205', '205'], '', false],
  ['is empty, also after another try without a network', ['205', '205'], '', false, formError({ isOffline: true })],
  ['is empty, also after a try that the balance no longer covered', ['205', '205'], '', false, failure('Too much')],
  ['keeps what has been tried since', ['205', '50'], '50', false],
])('a form whose request turns out to be done %s', async (_case, tries, left, hasLeft, next = new Cancelled()) => {
  const lost = lose('one');
  const failures = [hasLeft ? new Cancelled(lost) : lost];
  const { amount, send } = openTransfer(
    () => new Promise((_done, reject) => setTimeout(() => reject(failures.pop() ?? next))),
  );
  for (const typed of tries) await send(typed);
  act(() => setStage('one', 'shown'));
  expect(amount).toHaveDisplayValue(left);
  await send('205');
});

const refused = failure('No');

test.each([
  ['was refused with', refused],
  ['was refused with after its user had left', new Cancelled(refused)],
])('a form keeps what another try, which ends the doubt, %s', async (_when, rejection) => {
  let showRefusal = (_failure: unknown) => {};
  const { amount, send } = openTransfer(() => new Promise((_done, reject) => (showRefusal = reject)));
  await send('205');
  await act(async () => showRefusal(lose('one')));
  await send('205');
  act(() => setStage('one', 'refused'));
  await act(async () => showRefusal(rejection));
  expect(amount).toHaveDisplayValue('205');
});
