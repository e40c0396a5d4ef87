import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { EMAIL_VERIFY_SCREENS_TYPES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { SETTINGS_EMAIL_VERIFY_SCREEN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified, selectEmail, selectIsPossibleRedeem } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { FirstWeekPopup } from '#/features/balance/components/FirstWeekPopup';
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
import { TapCover } from './TapCover';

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

/** Leads to the verification, or tells an account that is too young why not. */
function VerifyEmailButton({ isOldEnough, disabled }: { isOldEnough: boolean; disabled: boolean }) {
  const text = useText();
  const [hasAskedWhy, setHasAskedWhy] = useState(false);
  return (
    <View>
      <Button
        testId="button-verify"
        disabled={disabled || !isOldEnough}
        onPress={() => navigate(SETTINGS_EMAIL_VERIFY_SCREEN, { mode: EMAIL_VERIFY_SCREENS_TYPES.SETTINGS })}
      >
        {text(settings.email.verify)}
      </Button>
      {!isOldEnough && (
        <TapCover label={text(settings.emailVerify.newUserInterval.title)} onPress={() => setHasAskedWhy(true)} />
      )}
      <FirstWeekPopup isVisible={hasAskedWhy && !isOldEnough} onClose={() => setHasAskedWhy(false)} />
    </View>
  );
}
