import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages from '#/i18n/messages';
import { makeStore, recordActions } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { CodeForm } from './CodeForm';

function Code({ onVerified }: { onVerified: () => void }) {
  return (
    <CodeForm
      name="code"
      check={UserActions.verifyEmail}
      successText={messages.app.verifyEmail.emailVerified}
      isVerified={useSelect(isEmailVerified)}
      onVerified={onVerified}
    >
      {({ submit }) => <Text onPress={submit}>Send</Text>}
    </CodeForm>
  );
}

test.each(['code', 'link'])('an address that is verified by its %s leads on, once', async (way) => {
  const onVerified = jest.fn();
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  renderScreen(store, <Code onVerified={onVerified} />);
  if (way === 'code') fireEvent.press(screen.getByText('Send'));
  await act(async () => void store.dispatch(UserActions.verifyEmailSuccess()));
  if (way === 'code') {
    // Who is moved on before the answer would be told again, as somebody who has left.
    expect(onVerified).not.toHaveBeenCalled();
    const sent = actions.find(({ type }) => type === UserActions.verifyEmail.type) as { resolve?: () => void };
    await act(async () => sent.resolve!());
  }
  expect(onVerified).toHaveBeenCalledTimes(1);
});
