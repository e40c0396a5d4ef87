import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { RecoveryFormPage } from '../components/RecoveryFormPage';
import { VyPasswordForm } from '../components/VyPasswordForm';

/** Lies over the app until the user has chosen a new password. */
export function RecoverPasswordNewPass() {
  const text = useText();
  const { newPassHeader, newPassDesc } = messages.app.auth.login.forgotPassword;
  return (
    <RecoveryFormPage title={text(newPassHeader)} description={text(newPassDesc)}>
      <VyPasswordForm afterSubmit={() => navigate(DASHBOARD)} />
    </RecoveryFormPage>
  );
}
