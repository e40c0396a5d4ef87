import { useState } from 'react';
import { View } from 'react-native';
import { PaypalDrawing } from '#/assets/illustrations/accountDrawings';
import { trimCopied } from '#/core/text/trimCopied';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputText } from '#/ui/form/InputText';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { FocusArea } from '#/ui/layout/FocusArea';
import { P } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { BankAccountsActions } from '../bankAccountsSlice';
import { OptionRow } from '../components/OptionRow';
import { showAccounts } from '../showAccounts';
import { AccountFormPage } from './AccountFormPage';
import { SubmitButton } from './fields';
import { toPaypalAccount, validatePaypalAccount, type PaypalKind, type PaypalValues } from './paypalAccount';

const { addBankAccount, auth, form } = messages.app;
const { startScreen, email, ID } = addBankAccount.Paypal;

const KINDS = {
  EMAIL: {
    texts: email,
    label: form.field.email,
    field: { name: 'email', keyboardType: 'email-address', autoComplete: 'email' },
  },
  PAYPAL_ID: { texts: ID, label: ID.input.label, field: { name: 'paypalid' } },
} as const;

/** Adds a PayPal account by its e-mail address or its id. */
export function CreateBankAccountPaypal() {
  const { run: createAccount } = useRequest(BankAccountsActions.createAccount);

  async function handleSubmit(values: PaypalValues) {
    await createAccount(toPaypalAccount(values));
    showAccounts();
  }

  return (
    <Form<PaypalValues> name="createAccountPaypal" validate={validatePaypalAccount} onSubmit={handleSubmit}>
      <Steps />
    </Form>
  );
}

function Steps() {
  const text = useText();
  const { submitting, submit, change, reset } = useFormStatus<PaypalValues>();
  const [kind, setKind] = useState<PaypalKind>();
  const details = kind && KINDS[kind];
  const { title, desc } = details?.texts ?? startScreen;

  /** Without a kind it leads back to the choice. */
  function choose(chosen?: PaypalKind) {
    reset();
    change('type', chosen ?? 'EMAIL');
    setKind(chosen);
  }

  return (
    <FocusArea key={kind}>
      <AccountFormPage picture={<PaypalDrawing width={56} height={56} />} title={text(title)}>
        <P color={colors.TEXT_GREY_MEDIUM}>{text(desc)}</P>
        {details ? (
          <>
            <Field
              {...details.field}
              component={InputText}
              label={text(details.label)}
              normalizator={trimCopied}
              onSubmitEditing={submit}
            />
            <SubmitButton label={ID.CTA} />
            <Button variant={BUTTON_VARIANTS.SECONDARY} disabled={submitting} onPress={() => choose()}>
              {text(auth.forgotPassword.expired.button.goBack)}
            </Button>
          </>
        ) : (
          <View>
            <OptionRow
              icon="mail"
              title={text(startScreen.emailButton)}
              arrowSize={20}
              line="below"
              onPress={() => choose('EMAIL')}
            />
            <OptionRow
              icon="password"
              title={text(startScreen.IDButton)}
              arrowSize={20}
              line="below"
              onPress={() => choose('PAYPAL_ID')}
            />
          </View>
        )}
      </AccountFormPage>
    </FocusArea>
  );
}
