import { isValidIBAN } from 'ibantools';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { accountRules, matches, required, withoutGaps } from './rules';

export type TrustlyValues = Partial<
  Record<'country_code' | 'firstName' | 'lastName' | 'accountClearing' | 'accountNumber', string>
>;

/** The fields show what was typed, and all that reads them reads this. */
export const readTrustlyValues = (typed: TrustlyValues): TrustlyValues => ({
  ...typed,
  accountClearing: withoutGaps(typed.accountClearing),
  accountNumber: withoutGaps(typed.accountNumber),
});

/** But for Sweden, every number is as long as the example. */
type Format = { example: string; account: RegExp; clearing?: RegExp };

/** The account numbers that Trustly takes, by country. */
export const ACCOUNT_FORMATS: Record<string, Format | undefined> = {
  SE: { example: '12345678', account: /^\d{1,15}$/, clearing: /^\d{4,5}$/ },
  DK: { example: 'DK9520000123456789', account: /^DK\d{16}$/ },
  NO: { example: 'NO8330001234567', account: /^NO\d{13}$/ },
  FI: { example: 'FI1410093000123458', account: /^FI\d{16}$/ },
  UK: { example: '12345678', account: /^\d{8}$/, clearing: /^\d{6}$/ },
  FR: { example: 'FR1420041010050500013M02606', account: /^FR\d{12}[A-Z\d]{11}\d{2}$/ },
  DE: { example: 'DE89370400440532013000', account: /^DE\d{20}$/ },
  IT: { example: 'IT60X0542811101000000123456', account: /^IT\d{2}[A-Z]\d{10}[A-Z\d]{12}$/ },
  NL: { example: 'NL91ABNA0417164300', account: /^NL\d{2}[A-Z]{4}\d{10}$/ },
  PL: { example: 'PL61109010140000071219812874', account: /^PL\d{26}$/ },
  PT: { example: 'PT50000201231234567890154', account: /^PT\d{23}$/ },
  RO: { example: 'RO49AAAA1B31007593840000', account: /^RO\d{2}[A-Z]{4}[A-Z\d]{16}$/ },
  ES: { example: 'ES9121000418450200051332', account: /^ES\d{22}$/ },
};

const { field } = messages.app.form;

export const validateTrustlyAccount = createValidator(({ country_code = '' }: TrustlyValues) => {
  const { account, clearing } = ACCOUNT_FORMATS[country_code] ?? {};
  return {
    ...accountRules(account && matches(account), clearing && matches(clearing)),
    firstName: [required(field.accountFirstName)],
    lastName: [required(field.accountLastName)],
  };
});

/** An IBAN with a wrong digit still has its country's form: only the check digits tell. */
export const isMistyped = ({ accountNumber = '' }: TrustlyValues) =>
  /^[A-Z]{2}/.test(accountNumber) && !isValidIBAN(accountNumber);

export const toTrustlyAccount = ({
  firstName,
  lastName,
  country_code,
  accountNumber,
  accountClearing,
}: TrustlyValues) => ({
  firstname: firstName,
  lastname: lastName,
  type: 'trustly',
  bankDetails: { countryCode: country_code, accountNumber, ...(accountClearing && { bankNumber: accountClearing }) },
});
