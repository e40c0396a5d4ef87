import { isAction, type Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserActions } from '#/core/user/userSlice';
import { simulateAlertPress } from '#/platform/alert/index.web';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { VyPasswordForm } from './VyPasswordForm';

test('only a confirmed password is sent, and the form serves a second time', async () => {
  const sent: unknown[] = [];
  const service: Middleware = () => (next) => (action) => {
    if (isAction(action) && action.type === UserActions.updatePassword.type) {
      const { data, resolve } = action as ReturnType<typeof UserActions.updatePassword>;
      sent.push(data);
      resolve?.({});
    }
    return next(action);
  };
  const store = makeStore({ middleware: service });
  renderIn(store, <VyPasswordForm />);
  const submit = () => screen.getByTestId('button-submit');
  function fill(password: string, repeated = password) {
    fireEvent.changeText(screen.getByLabelText('New password'), password);
    fireEvent.changeText(screen.getByLabelText('Re-enter your new password'), repeated);
  }
  async function send(answer: string) {
    await act(async () => fireEvent.press(submit()));
    await act(async () => simulateAlertPress(answer));
  }

  fill('secret1', 'secret2');
  expect(submit()).toBeDisabled();
  fill('secret1');
  await send('Cancel');
  await send('Yes');
  expect(submit()).toBeDisabled();
  fill('secret3');
  await send('Yes');
  expect(sent).toEqual([{ password: 'secret1' }, { password: 'secret3' }]);
});
