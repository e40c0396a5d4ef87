import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified, selectEmail, selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { InputEmail } from '#/features/signIn/components/InputEmail';
import { emailRules } from '#/features/signIn/credentialRules';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { createValidator } from '#/ui/form/createValidator';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { useRequest } from '#/ui/useRequest';
import { useDelayedFlag } from '../useDelayedFlag';
import { FormColumn } from './FormColumn';
import { VerifyEmailButton } from './VerifyEmailButton';

const { commons, form, settings } = messages.app;

const validate = createValidator({ email: emailRules });

type Values = { email: string };

/** Changes the account's address, which has to be verified anew then. */
export default function EmailForm() {
  const email = useSelect(selectEmail);
  const { run: updateEmail } = useRequest(UserActions.updateEmail);
  return (
    <Form<Values> name="updateEmail" initialValues={{ email }} reinitialize validate={validate} onSubmit={updateEmail}>
      <VyEmailForm isVerified={useSelect(isEmailVerified)} isOldEnough={useSelect(selectIsPossibleRedeem)} />
    </Form>
  );
}

export function VyEmailForm({ isVerified, isOldEnough }: { isVerified: boolean; isOldEnough: boolean }) {
  const text = useText();
  const { error, invalid, pristine, submitting, submitSucceeded, submit, reset } = useFormStatus<Values>();
  const [isAsking, setIsAsking] = useDelayedFlag();
  const [isSuccessShown, setIsSuccessShown] = useDelayedFlag();
  const { title, desc, button } = form.update.confirmNew;

  useEffect(() => setIsSuccessShown(submitSucceeded), [submitSucceeded, setIsSuccessShown]);

  function ask() {
    if (pristine || invalid || submitting) return;
    Keyboard.dismiss();
    setIsAsking(true);
  }

  function confirm() {
    setIsAsking(false);
    submit();
  }

  function decline() {
    // The popup also reports the closing that follows a yes.
    if (isAsking && !submitting && !error) reset();
    setIsAsking(false);
  }

  return (
    <FormColumn>
      <FormError error={error} />
      <Field
        name="email"
        component={InputEmail}
        parse={(typed: string) => typed || undefined}
        disabled={submitting}
        onSubmitEditing={ask}
      />
      {!pristine && (
        <Button testId="button-update" disabled={invalid} inProgress={submitting} onPress={ask}>
          {text(settings.email.update)}
        </Button>
      )}
      {!isVerified && <VerifyEmailButton isOldEnough={isOldEnough} disabled={!pristine} />}
      <BottomPopup
        isVisible={isAsking}
        title={text(title)}
        description={text(desc)}
        buttonPrimaryText={text(button)}
        onPrimaryPress={confirm}
        buttonCloseText={text(commons.navigation.close)}
        onClosePress={decline}
      />
      <BottomPopup
        isVisible={isSuccessShown}
        title={text(settings.email.update)}
        description={text(settings.email.success)}
        buttonCloseText={text(commons.navigation.ok)}
        onClosePress={() => setIsSuccessShown(false)}
      />
    </FormColumn>
  );
}
