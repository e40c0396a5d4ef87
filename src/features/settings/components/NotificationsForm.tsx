import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledEmailNotifications, selectEnabledPushNotifications } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { Border } from '#/ui/layout/Border';
import { FormColumn } from './FormColumn';
import { InputSwitch } from './InputSwitch';
import { SaveButton } from './SaveButton';

const { pushNotifications, emailNotifications } = messages.app.notificationsSettings.fields;

type Values = { pushNotificationsEnabled: boolean; emailNotificationsEnabled: boolean };

export function NotificationsForm() {
  const dispatch = useDispatch();
  const text = useText();
  const stored: Values = {
    pushNotificationsEnabled: Boolean(useSelect(selectEnabledPushNotifications)),
    emailNotificationsEnabled: Boolean(useSelect(selectEnabledEmailNotifications)),
  };

  const save = ({ pushNotificationsEnabled: push, emailNotificationsEnabled: email }: Values) =>
    new Promise((resolve, reject) => dispatch(UserActions.updateNotifications(push, email, resolve, reject))).catch(
      tellRefusal(dispatch),
    );

  return (
    <Form<Values> name="notificationsForm" initialValues={stored} reinitialize onSubmit={save}>
      <FormColumn>
        <Field name="pushNotificationsEnabled" component={InputSwitch} label={text(pushNotifications.label)} />
        <Border />
        <Field name="emailNotificationsEnabled" component={InputSwitch} label={text(emailNotifications.label)} />
        <SaveButton>{text(messages.app.pushNotificationsSettings.buttons.submit)}</SaveButton>
      </FormColumn>
    </Form>
  );
}
