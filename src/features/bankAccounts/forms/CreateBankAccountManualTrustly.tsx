import { formError } from '#/api/rest/handleError';
import { readRefusal } from '#/api/rest/readRefusal';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { Form } from '#/ui/form/Form';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { useRequest } from '#/ui/useRequest';
import { BankAccountsActions } from '../bankAccountsSlice';
import { showAccounts } from '../showAccounts';
import { AccountFormPage } from './AccountFormPage';
import { AccountNumberFields, CountryField, FieldRow, SubmitButton, TextField } from './fields';
import {
  ACCOUNT_FORMATS,
  isMistyped,
  readTrustlyValues,
  toTrustlyAccount,
  type TrustlyValues,
  validateTrustlyAccount,
} from './trustlyAccount';

const { bankAccounts, common, form } = messages.app;

/** Registers typed bank details with Trustly. */
export function CreateBankAccountManualTrustly() {
  const text = useText();
  const country_code = useSelect(selectCountryCode);
  const { run: createTrustlyAccount } = useRequest(BankAccountsActions.createTrustlyAccount);

  async function handleSubmit(typed: TrustlyValues) {
    const values = readTrustlyValues(typed);
    try {
      await createTrustlyAccount(toTrustlyAccount(values));
    } catch (failure) {
      if (!readRefusal(failure).isFinal || !isMistyped(values)) throw failure;
      // Trustly only says that something went wrong.
      throw formError({ errorStr: text(form.error.accountNumberIsCorrect) });
    }
    showAccounts();
  }

  return (
    <Form<TrustlyValues>
      name="createAccountManuallyTrusty"
      initialValues={{ country_code }}
      validate={(values, form) => validateTrustlyAccount(readTrustlyValues(values), form)}
      onSubmit={handleSubmit}
    >
      <Fields />
    </Form>
  );
}

function Fields() {
  const text = useText();
  const { country_code: country = '' } = useFormStatus<TrustlyValues>().values;
  const { example, clearing } = ACCOUNT_FORMATS[country] ?? {};
  return (
    <AccountFormPage title={text(bankAccounts.adding.descManually)}>
      <CountryField />
      <FieldRow>
        <TextField
          name="firstName"
          label={form.field.firstName}
          autoComplete="given-name"
          flex={1}
          testID={testID.AddManualBankAccountTrustly_textInput_firstName}
        />
        <TextField
          name="lastName"
          label={form.field.lastName}
          autoComplete="family-name"
          flex={1}
          testID={testID.AddManualBankAccountTrustly_textInput_lastName}
        />
      </FieldRow>
      <AccountNumberFields
        country={country}
        hasClearing={Boolean(clearing)}
        isIban={!['SE', 'US', 'UK'].includes(country)}
        hasHint={!['SE', 'NO', 'UK'].includes(country)}
        placeholder={example && `${text(common.forExample)} "${example}"`}
        length={example?.length}
        clearingTestId={testID.AddManualBankAccountTrustly_textInput_AccountClearing}
        numberTestId={testID.AddManualBankAccountTrustly_textInput_AccountNumber}
      />
      <SubmitButton
        label={bankAccounts.accounts.addButton}
        testId={testID.AddManualBankAccountTrustly_textInput_AddAccount}
      />
    </AccountFormPage>
  );
}
