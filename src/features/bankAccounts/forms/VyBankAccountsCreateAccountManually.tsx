import type { Bank } from '#/api/records/bank';
import { formError } from '#/api/rest/handleError';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputText } from '#/ui/form/InputText';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H3 } from '#/ui/text/Text';
import { useRequest } from '#/ui/useRequest';
import { BankAccountsActions } from '../bankAccountsSlice';
import { selectBanks } from '../banksSelectors';
import { BanksActions } from '../banksSlice';
import { showAccounts } from '../showAccounts';
import { AccountFormPage } from './AccountFormPage';
import { AccountNumberFields, CountryField, FieldRow, SubmitButton, TextField } from './fields';
import { InputSelect } from './InputSelect';
import {
  findBank,
  IBAN_LENGTHS,
  OTHER_BANK,
  readManualValues,
  takesIban,
  toManualAccount,
  validateManualAccount,
  type ManualValues,
} from './manualAccount';

const { bankAccounts, common, form } = messages.app;

const EXAMPLES: Record<string, { number?: string; swift?: string } | undefined> = {
  ...Object.fromEntries(
    ['SE', 'GLOBAL', 'DE', 'PT', 'ES', 'RO', 'IT', 'NL', 'FR', 'TR'].map((code) => [code, { number: '12345678' }]),
  ),
  DK: { number: 'DK9520000123456789', swift: 'SVBDKS6S' },
  NO: { number: 'NO8330001234567', swift: 'SVBNOS6S' },
  FI: { number: 'FI1410093000123458', swift: 'SVBFIS6S' },
  UK: { number: 'GB33BUKB20201555555555', swift: 'SVBGBS6S' },
  US: { swift: 'SVBKUS6S' },
};

/** Adds a bank account from the details that the user types. */
export function VyBankAccountsCreateAccountManually() {
  const text = useText();
  const banks = useSelect(selectBanks);
  const country_code = useSelect(selectCountryCode);
  const { run: createAccount } = useRequest(BankAccountsActions.createAccount);
  const fetched = useFetched(BanksActions.getBanks, { actionCreator: BanksActions.getBanksData });

  async function handleSubmit(values: ManualValues) {
    const bank = findBank(banks, values);
    if (!bank) throw formError({ errorStr: text(form.error.bankRequired) });
    await createAccount(toManualAccount(readManualValues(values), bank));
    showAccounts();
  }

  if (fetched.phase !== 'ready') return <ListPlaceholder {...fetched} />;
  return (
    <Form<ManualValues>
      name="createAccountManually"
      initialValues={{ country_code }}
      validate={(values, props) => validateManualAccount(readManualValues(values), { ...props, banks })}
      onSubmit={handleSubmit}
    >
      <Fields banks={banks} />
    </Form>
  );
}

function Fields({ banks }: { banks: Bank[] }) {
  const text = useText();
  const { values, submitting, change } = useFormStatus<ManualValues>();
  const { country_code: country = '' } = values;
  const isSwedish = country === 'SE';
  const isBankGone = Boolean(values.bank) && !findBank(banks, values);
  const forExample = (example?: string) => example && `${text(common.forExample)} “${example}”`;
  const options = banks
    .filter(({ country_code }) => country_code === country)
    .map(({ bank, identifier, image }) => ({ label: bank, value: identifier, image: image?.source }));

  return (
    <AccountFormPage title={text(bankAccounts.adding.descManually)}>
      <TextField name="name" label={form.field.accountName} testID={testID.AddBankAccount_textInput_AccountName} />
      <CountryField />
      <Field
        // A field that comes anew is checked anew: no value has changed, only the list.
        key={String(isBankGone)}
        name="bank"
        component={InputSelect}
        label={text(form.field.bank)}
        options={options}
        numberOfLines={1}
        disabled={submitting}
        errorNoTouchedNeeded={isBankGone}
        setExtraData={() => change('bankName', undefined)}
      />
      {values.bank === OTHER_BANK && <TextField name="bankName" label={form.field.accountBankName} />}
      <AccountNumberFields
        country={country}
        hasClearing={isSwedish}
        isIban={takesIban(country)}
        hasHint={!isSwedish && country !== 'NO'}
        placeholder={forExample(EXAMPLES[country]?.number)}
        length={IBAN_LENGTHS[country]}
        clearingTestId={testID.AddBankAccount_textInput_AccountClearing}
        numberTestId={testID.AddBankAccount_textInput_AccountNumber}
      />
      {!isSwedish && (
        <>
          <Field
            name="swiftCode"
            component={InputText}
            label={text(form.field.swiftNumber)}
            placeholder={forExample(EXAMPLES[country]?.swift)}
            autoCapitalize="characters"
            testID={testID.AddBankAccount_textInput_AccountNumber}
          />
          <H3>{text(bankAccounts.adding.personalInformation)}</H3>
          <TextField name="fullName" label={form.field.accountFullName} autoComplete="name" />
          <TextField name="streetAddress" label={form.field.accountStreetAddress} autoComplete="street-address" />
          <FieldRow>
            <TextField name="zip" label={form.field.accountZIP} autoComplete="postal-code" flex={2} />
            <TextField name="city" label={form.field.accountCity} flex={3} />
          </FieldRow>
        </>
      )}
      <SubmitButton label={bankAccounts.accounts.addButton} testId={testID.AddBankAccount_btn_AddAccount} />
    </AccountFormPage>
  );
}
