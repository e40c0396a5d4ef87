import { useDispatch } from 'react-redux';
import { AppActions } from '#/core/app/appSlice';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledEmailNotifications, selectEnabledPushNotifications } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { Border } from '#/ui/layout/Border';
import { useSaveNotificationPreferences } from '#/ui/useSaveNotificationPreferences';
import { FormColumn } from './FormColumn';
import { InputSwitch } from './InputSwitch';
import { SaveButton } from './SaveButton';

const { pushNotifications, emailNotifications } = messages.app.notificationsSettings.fields;

type Values = { pushNotificationsEnabled: boolean; emailNotificationsEnabled: boolean };

export function NotificationsForm() {
  const dispatch = useDispatch();
  const { save } = useSaveNotificationPreferences();
  const stored: Values = {
    pushNotificationsEnabled: Boolean(useSelect(selectEnabledPushNotifications)),
    emailNotificationsEnabled: Boolean(useSelect(selectEnabledEmailNotifications)),
  };

  return (
    <Form<Values>
      name="notificationsForm"
      initialValues={stored}
      reinitialize
      onSubmit={async ({ pushNotificationsEnabled, emailNotificationsEnabled }) => {
        const saved = await save(pushNotificationsEnabled, emailNotificationsEnabled);
        // Only the answer may have got lost.
        if (!saved) dispatch(AppActions.dataHaveAged([UserActions.getProfile.type]));
      }}
    >
      <Switches />
    </Form>
  );
}

function Switches() {
  const text = useText();
  const { submitting, submitSucceeded, reset } = useFormStatus();
  // An attempt that has saved nothing succeeds for the form, too. The switches show what the account has.
  useWhen(submitSucceeded, reset);

  return (
    <FormColumn>
      <Field
        name="pushNotificationsEnabled"
        component={InputSwitch}
        label={text(pushNotifications.label)}
        disabled={submitting}
      />
      <Border />
      <Field
        name="emailNotificationsEnabled"
        component={InputSwitch}
        label={text(emailNotifications.label)}
        disabled={submitting}
      />
      <SaveButton>{text(messages.app.pushNotificationsSettings.buttons.submit)}</SaveButton>
    </FormColumn>
  );
}
