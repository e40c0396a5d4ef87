import { use } from 'react';
import { useForm } from 'react-final-form';
import { selectAppGlobalCountryList } from '#/core/appInfo/appInfoSelectors';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { NAME_FLITT } from '#/core/locale/nameFlitt';
import { navigate } from '#/core/navigation/navigationService';
import { SHIPPING_CONFIRM } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { trimCopied } from '#/core/text/trimCopied';
import { selectEmail, selectFirstName, selectLastName, selectPhoneRaw } from '#/core/user/userSelectors';
import type { LotteryHistoryRecord } from '#/features/challenges/lotteriesSlice';
import { StepWithoutSubject } from '#/features/imageChallenge/components/ChallengeStep';
import { StepPage, WizardStep } from '#/ui/layout/WizardStep';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputText } from '#/ui/form/InputText';
import { TextBoxes } from '#/ui/form/TextBoxes';
import { P } from '#/ui/text/Text';
import { validateContactDetails, type ContactDetails } from '../contactDetails';

const {
  challenges: { shipping },
  commons,
  form: { field },
} = messages.app;

const FIELDS = [
  { name: 'fullname', label: field.accountFullName, autoComplete: 'name' },
  { name: 'displayname', label: shipping.displayName },
  {
    name: 'email',
    label: field.email,
    autoComplete: 'email',
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    normalizator: trimCopied,
  },
  { name: 'phone', label: shipping.phone, autoComplete: 'tel', keyboardType: 'phone-pad' },
  { name: 'address', label: field.accountStreetAddress, autoComplete: 'street-address' },
  { name: 'postalCode', label: field.accountZIP, autoComplete: 'postal-code', autoCapitalize: 'characters' },
  { name: 'city', label: field.accountCity },
  { name: 'country', label: shipping.country },
] as const;

function useKnownDetails(): Partial<ContactDetails> {
  const firstName = useSelect(selectFirstName);
  const lastName = useSelect(selectLastName);
  const appCountry = useSelect(selectAppCountry);
  const countries = useSelect(selectAppGlobalCountryList);
  return {
    // No prize is sent to the mascot.
    fullname: lastName === NAME_FLITT ? undefined : [firstName, lastName].filter(Boolean).join(' '),
    displayname: firstName,
    email: useSelect(selectEmail) || undefined,
    phone: useSelect(selectPhoneRaw) || undefined,
    // Some markets are called by their language.
    country: countries.find(({ countryCode }) => countryCode === appCountry)?.name,
  };
}

/** Asks where a prize shall be sent. */
export function Shipping({ lottery }: { lottery: LotteryHistoryRecord | undefined }) {
  const text = useText();
  const known = useKnownDetails();
  if (!lottery) return <StepWithoutSubject />;
  return (
    <WizardStep title={shipping.title} subtitle={lottery.name} progress={0.5} isHideRHSButton>
      <Form<ContactDetails>
        name="shipping"
        initialValues={known}
        validate={validateContactDetails}
        onSubmit={(contactDetails) => navigate(SHIPPING_CONFIRM, { lottery, contactDetails })}
      >
        <StepPage style={{ gap: 12 }} footer={<ContinueButton />}>
          {lottery.shippingInformation ? <P>{lottery.shippingInformation}</P> : null}
          {FIELDS.map(({ label, ...props }) => (
            <Field key={props.name} component={InputText} label={text(label)} autoCapitalize="words" {...props} />
          ))}
        </StepPage>
      </Form>
    </WizardStep>
  );
}

/** Leads to the first field that is lacking, which may be out of sight. */
function ContinueButton() {
  const text = useText();
  const form = useForm();
  const boxes = use(TextBoxes)?.keys() ?? [];

  function goOn() {
    void form.submit();
    const lacking = FIELDS.findIndex(({ name }) => form.getFieldState(name)?.invalid);
    [...boxes][lacking]?.focus();
  }

  return <Button onPress={goOn}>{text(commons.navigation.continue)}</Button>;
}
