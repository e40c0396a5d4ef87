import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { VerifiedPhone } from '#/assets/illustrations/PhoneDrawing';
import { selectAllowedPhoneCountryCodes, selectDefaultPhoneCode } from '#/core/appInfo/appInfoSelectors';
import { PHONE_VERIFY_SCREENS_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { normalizePhoneNumber } from '#/core/phone/normalizePhoneNumber';
import { PHONE_VERIFY_CODE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectHasPhoneCode } from '#/core/user/phoneSelectors';
import { isPhoneVerified, selectPhoneError, selectPhoneRaw, selectVerificationDate } from '#/core/user/userSelectors';
import { nexmoConcurrentRequestNotice, UserActions } from '#/core/user/userSlice';
import { isFromElsewhere, validatePhone } from '#/features/verification/verificationRules';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { InputPhoneWrapped } from '#/ui/inputs/phone/InputPhone';
import { useRequest } from '#/ui/useRequest';
import { whyNoCode } from '../whyNoCode';
import { BottomPopupModel } from './BottomPopupModel';
import { FormColumn } from './FormColumn';
import { PhoneRefusalSheets } from './PhoneRefusalSheets';
import { TapCover } from './TapCover';

export { nexmoConcurrentRequestNotice };
export const FORM_NAME = 'updatePhone';

const { auth, phoneVerifyScreen } = messages.app;
const { phonenumber, phonenumer } = messages.app.settings;

type Values = { phone: string };

const openCodeScreen = (number: string) =>
  navigate(PHONE_VERIFY_CODE, { number, mode: PHONE_VERIFY_SCREENS_MODES.SETTINGS, sentAt: Date.now() });

/** Has a code sent to the user's number, or to a new one, and leads to where it is typed. */
export default function PhoneForm() {
  const { dispatch, getState } = useStore<RootState>();
  const { run: requestCode } = useRequest(UserActions.requestCode);
  const lastRequest = useSelect(selectVerificationDate);
  const stored = useSelect(selectPhoneRaw);
  const countries = useSelect(selectAllowedPhoneCountryCodes);

  async function send({ phone }: Values) {
    Keyboard.dismiss();
    const number = normalizePhoneNumber(phone);
    const objection = whyNoCode(phone, lastRequest);
    // Who has left the code's screen types there what has come.
    const isTooEarly = objection === phonenumer.error.requestTwoMins;
    const isUnderWay = isTooEarly && selectHasPhoneCode(number)(getState());
    if (objection && !isUnderWay) return Promise.reject(objection);
    if (!isUnderWay) await requestCode({ phone: number });
    openCodeScreen(number);
  }

  return (
    <Form<Values>
      key={stored} // the phone input reads its value only as it appears
      name={FORM_NAME}
      initialValues={{ phone: stored }}
      validate={(values, form) => validatePhone(values, { ...form, countries })}
      onSubmit={send}
    >
      <VyUpdatePhoneForm
        stored={stored}
        isVerified={useSelect(isPhoneVerified)}
        phoneError={useSelect(selectPhoneError)}
        countries={countries}
        defaultCountry={useSelect(selectDefaultPhoneCode)}
        resetPhoneError={() => dispatch(UserActions.resetPhoneError())}
      />
    </Form>
  );
}

type Props = {
  stored: string;
  isVerified: boolean;
  phoneError?: string;
  countries?: readonly string[];
  defaultCountry?: string;
  resetPhoneError: () => void;
};

export function VyUpdatePhoneForm({ stored, isVerified, phoneError, countries, defaultCountry, ...props }: Props) {
  const text = useText();
  const { values, error, invalid, submitting, submit } = useFormStatus<Values>();
  const [isLockExplained, setIsLockExplained] = useState(false);
  const isStored = Boolean(stored) && normalizePhoneNumber(values.phone) === normalizePhoneNumber(stored);
  const complaint = error || phoneError;
  const { title, body, btn } = phonenumber.verifiedBottomSheet;

  const forgetError = useEffectEvent(() => void (phoneError && props.resetPhoneError()));
  useEffect(() => forgetError(), [values.phone]);

  return (
    <FormColumn>
      <View>
        <Field
          name="phone"
          component={InputPhoneWrapped}
          label={text(phoneVerifyScreen.phoneFieldLabel)}
          modalTitle={text(phonenumber.country.title)}
          allowedCountries={countries?.length ? countries : undefined}
          fallbackCountryCode={defaultCountry || countries?.[0]}
          showFieldError={isFromElsewhere(values.phone, countries)}
          disabled={isVerified}
        />
        {complaint !== nexmoConcurrentRequestNotice && <FormError error={complaint} />}
        {isVerified && <TapCover label={text(title)} onPress={() => setIsLockExplained(true)} />}
      </View>
      {!isVerified && (
        <Button testId="btn-phone-submit" disabled={invalid} inProgress={submitting} onPress={submit}>
          {text(isStored ? auth.validatePhone.requestCode : phonenumber.button)}
        </Button>
      )}
      <BottomPopupModel
        isVisible={isLockExplained}
        close={() => setIsLockExplained(false)}
        icon={VerifiedPhone}
        title={text(title)}
        des={text(body)}
        buttonText={text(btn)}
      />
      <PhoneRefusalSheets onPending={() => isStored && openCodeScreen(normalizePhoneNumber(stored))} />
    </FormColumn>
  );
}
