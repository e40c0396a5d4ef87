import messages, { type TextDescriptor } from '#/i18n/messages';
import type { Rule } from '#/ui/form/createValidator';
import { isText, type Test } from '#/ui/form/rules';

export const matches =
  (pattern: RegExp): Test =>
  (text) =>
    pattern.test(text);

export const required = (message: TextDescriptor): Rule => ({ validator: isText(), message });

/** Of a number as banks print it, in groups and perhaps in small letters, what their computers take. */
export const withoutGaps = (number?: string) => number?.replace(/[\s\p{Cf}-]/gu, '').toUpperCase();

/** Says nothing about an empty field. */
export const ifFilled = (test: Test, message: TextDescriptor): Rule => ({
  validator: ({ value }) => !value || test(String(value)),
  message,
});

const { error } = messages.app.form;
const never: Test = () => false;

/** What both forms for typed details ask. Where there is no test, no number passes. */
export const accountRules = (isAccountNumber = never, isClearing = never) => ({
  country_code: [required(error.accountCountryIsRequired)],
  accountNumber: [required(error.accountNumberIsRequired), ifFilled(isAccountNumber, error.accountNumberIsCorrect)],
  accountClearing: [required(error.accountClearingIsRequired), ifFilled(isClearing, error.accountClearingIsInvalid)],
});
