import { act, fireEvent, screen } from '@testing-library/react-native';
import { DASHBOARD_RECOVER_PASSWORD_NEW } from '#/core/routes';
import type { UserActions } from '#/core/user/userSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { RecoverPasswordCodeComponent } from './RecoverPasswordCode';

test('who asks for another code reads why none was sent', async () => {
  const { actions, record } = recordActions();
  const props = { linkRecoverPasswordNewPass: DASHBOARD_RECOVER_PASSWORD_NEW, email: 'anna@example.com' } as const;
  renderIn(makeStore({ middleware: record }), <RecoverPasswordCodeComponent {...props} />);
  fireEvent.press(screen.getByText('Tap here to resend.'));
  const request = actions.at(-1) as ReturnType<typeof UserActions.recoverPassword>;
  await act(async () => request.reject?.('Please wait 10 minutes.'));
  expect(screen.getByText('Please wait 10 minutes.')).toBeVisible();
});
