import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { RootState } from '#/app/reducers';
import { selectAllowedPhoneCountryCodes, selectDefaultPhoneCode } from '#/core/appInfo/appInfoSelectors';
import { navigate } from '#/core/navigation/navigationService';
import { normalizePhoneNumber } from '#/core/phone/normalizePhoneNumber';
import { useSelect } from '#/core/store/useSelect';
import { selectHasPhoneCode } from '#/core/user/phoneSelectors';
import { isPhoneVerified, selectPhoneRaw } from '#/core/user/userSelectors';
import { nexmoConcurrentRequestNotice, UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { InputPhoneWrapped } from '#/ui/inputs/phone/InputPhone';
import { KeyboardHeight } from '#/ui/layout/KeyboardHeight';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { phoneCodeRoute } from '../flowRoutes';
import { validatePhone } from '../verificationRules';

const { phoneVerify, phoneVerifyScreen, settings } = messages.app;

type Values = { phone: string };

/** Adds or confirms the user's phone number, and has a code sent to it. */
export function PhoneVerifyScreen({ mode }: { mode?: string }) {
  const { dispatch, getState } = useStore<RootState>();
  const text = useText();
  const isVerified = useSelect(isPhoneVerified);
  const countries = useSelect(selectAllowedPhoneCountryCodes);
  const defaultCountry = useSelect(selectDefaultPhoneCode);
  const [storedPhone] = useState(useSelect(selectPhoneRaw));
  const purpose = storedPhone ? 'verify' : 'add';

  useEffect(() => void dispatch(UserActions.setPhoneAlreadyInUse(false)), [dispatch]);

  const { run: requestCode } = useRequest(UserActions.requestCode);

  async function send({ phone }: Values) {
    const number = normalizePhoneNumber(phone);
    const hasCode = selectHasPhoneCode(number)(getState());
    await requestCode({ phone: number }).catch((refusal: unknown) => {
      const { isCancelled, message } = readRefusal(refusal);
      if (message === nexmoConcurrentRequestNotice) return;
      if (isCancelled || !hasCode) throw refusal;
      tellRefusal(dispatch)(refusal); // the earlier code is good still
    });
    navigate(phoneCodeRoute(mode), { mode, number, sentAt: Date.now() });
  }

  return (
    <Form<Values>
      name="phoneVerifyModal"
      initialValues={{ phone: storedPhone }}
      validate={(values, form) => validatePhone(values, { ...form, countries })}
      onSubmit={send}
    >
      {({ error, invalid, submitting, submit }) => (
        <WithHeaderAndDescription
          align="left"
          header={text(phoneVerify.header[purpose])}
          description={text(phoneVerify.description[purpose])}
        >
          <Field
            name="phone"
            component={InputPhoneWrapped}
            label={text(phoneVerifyScreen.phoneFieldLabel)}
            modalTitle={text(settings.phonenumber.country.title)}
            allowedCountries={countries?.length ? countries : undefined}
            fallbackCountryCode={defaultCountry || countries?.[0]}
            disabled={isVerified}
          />
          <FormError error={error} style={styles.error} />
          <View style={styles.space} />
          <Button disabled={invalid || isVerified} inProgress={submitting} onPress={submit}>
            {text(phoneVerify.buttons.sendCode)}
          </Button>
          <KeyboardHeight />
        </WithHeaderAndDescription>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  error: { textAlign: 'center' },
  space: { flex: 1, minHeight: sizes.SPACING_BASE },
});
