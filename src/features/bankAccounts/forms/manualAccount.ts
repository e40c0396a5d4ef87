import { isValidBIC, isValidIBAN } from 'ibantools';
import type { Bank } from '#/api/records/bank';
import { isSweden } from '#/core/locale/localeCodes';
import { trimCopied } from '#/core/text/trimCopied';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import type { Test } from '#/ui/form/rules';
import { accountRules, ifFilled, matches, required, withoutGaps } from './rules';
import { hasCenturyToDrop, isAccountOf, isClearingOf, paddedLength } from './swedishNumbers';

export type ManualValues = Partial<
  Record<
    | 'country_code'
    | 'name'
    | 'bank'
    | 'bankName'
    | 'accountClearing'
    | 'accountNumber'
    | 'swiftCode'
    | 'fullName'
    | 'streetAddress'
    | 'zip'
    | 'city',
    string
  >
>;

/** The list's entry for a bank that it lacks. */
export const OTHER_BANK = 'Other';

/** The fields show what was typed, and all that reads them reads this. A clearing number's hyphen means something. */
export const readManualValues = (typed: ManualValues): ManualValues => ({
  ...typed,
  accountClearing: typed.accountClearing && trimCopied(typed.accountClearing),
  accountNumber: withoutGaps(typed.accountNumber),
  swiftCode: withoutGaps(typed.swiftCode),
});

/** What the service takes for "none". */
const NONE = '-';

export const IBAN_LENGTHS: Record<string, number | undefined> = { NO: 15, FI: 18, DK: 18, UK: 22 };

export const checkIBAN: Test = (value) => isValidIBAN(value);

export const takesIban = (country?: string) => country !== 'SE' && country !== 'US';

function accountTest({ country_code = '', bank, accountClearing }: ManualValues): Test {
  if (country_code === 'SE') return isAccountOf(bank, accountClearing);
  if (country_code === 'US') return matches(/^\d{8,20}$/);
  return (text) => text.length === IBAN_LENGTHS[country_code] && checkIBAN(text);
}

/** Countries share identifiers, so the banks of the account's own country come first. */
export function findBank(banks: Bank[], { bank, country_code }: ManualValues) {
  const named = banks.filter(({ identifier }) => identifier === bank);
  return named.find((one) => one.country_code === country_code) ?? named.at(0);
}

const { error, field } = messages.app.form;

export const validateManualAccount = createValidator<{ banks: Bank[] }>((values: ManualValues, { banks }) => ({
  ...accountRules(accountTest(values), isClearingOf(values.bank)),
  name: [required(error.accountNameisRequired)],
  bank: [{ validator: () => Boolean(values.bank && findBank(banks, values)), message: error.bankRequired }],
  bankName: values.bank === OTHER_BANK ? [required(error.bankNameRequired)] : [],
  swiftCode: [required(field.swiftNumberValidation), ifFilled(isValidBIC, field.swiftNumberValidation)],
  fullName: [required(error.accountFullNameIsRequired)],
  streetAddress: [required(error.accountStreetIsRequired)],
  zip: [required(error.accountZIPIsRequired)],
  city: [required(error.accountCityIsRequired)],
}));

/** The typed number is one of the two, by its country. */
export const getIbanOrAccountNumber = ({ country_code, accountNumber = '' }: ManualValues, wantIban: boolean) =>
  takesIban(country_code) === wantIban ? accountNumber : NONE;

type Numbers = { country_code?: string; bankIdentifier?: string; accountClearing: string; accountNumber: string };

/** Writes the account number as its bank does, in the given record. */
export function postProcessingData<Account extends Numbers>(record: Account): Omit<Account, 'bankIdentifier'> {
  const { country_code, bankIdentifier: bank, accountClearing: clearing } = record;
  if (isSweden(country_code)) record.accountNumber = record.accountNumber.padStart(paddedLength(bank, clearing), '0');
  if (hasCenturyToDrop(bank, clearing, record.accountNumber)) record.accountNumber = record.accountNumber.slice(2);
  delete record.bankIdentifier;
  return record;
}

/** What is sent. It also holds what was typed into fields that another country has hidden since. */
export function toManualAccount(values: ManualValues, bank: Bank) {
  const iban = getIbanOrAccountNumber(values, true);
  return postProcessingData({
    country_code: values.country_code,
    type: 'ermolo',
    name: values.name,
    bank: bank.id,
    bankIdentifier: bank.identifier,
    bankName: bank.identifier === OTHER_BANK ? values.bankName : undefined,
    accountNumber: getIbanOrAccountNumber(values, false).trim(),
    accountClearing: values.accountClearing?.trim() || NONE,
    swift: values.swiftCode,
    personal_information: {
      fullname: values.fullName,
      city: values.city,
      street_address: values.streetAddress,
      zip: values.zip,
    },
    ...(iban !== NONE && { iban }),
  });
}
