import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { UserActions } from '#/core/user/userSlice';
import { InputPassword } from '#/features/signIn/components/InputPassword';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { confirmUpdate } from '#/ui/form/confirmUpdate';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { validateNewPassword } from '../passwordRules';

type Values = { password: string };

const newPassword = { component: InputPassword, textContentType: 'newPassword', autoComplete: 'new-password' } as const;

/** Sets a new password for the user who is signed in, and is empty again afterwards. */
export function VyPasswordForm({ afterSubmit }: { afterSubmit?: () => void }) {
  const dispatch = useDispatch();
  const text = useText();
  const [changes, setChanges] = useState(0);
  const { form, settings } = messages.app;
  const notice = () => ({ message: text(settings.password.success), icon: 'check-circle' });
  const { run: update } = useRequest(UserActions.updatePassword, notice);

  async function handleSubmit({ password }: Values) {
    if (!(await confirmUpdate())) return;
    await update({ password });
    setChanges(changes + 1);
    afterSubmit?.();
    dispatch(AppNotificationActions.addNotification(notice()));
  }

  return (
    <Form key={changes} name="updatePassword" validate={validateNewPassword} onSubmit={handleSubmit}>
      {({ error, invalid, submitting, submit }) => (
        <View style={styles.column}>
          <View style={styles.column}>
            <FormError error={error} />
            <Field name="password" label={text(form.field.newPassword)} {...newPassword} />
            <Field
              name="passwordRepeat"
              label={text(form.field.passwordRepeat)}
              onSubmitEditing={submit}
              {...newPassword}
            />
          </View>
          <Button testId="button-submit" disabled={invalid} inProgress={submitting} onPress={submit}>
            {text(settings.password.update)}
          </Button>
        </View>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', flexGrow: 1, gap: sizes.SPACING_BASE },
});
