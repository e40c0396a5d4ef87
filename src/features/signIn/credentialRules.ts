import { isEmailAddress } from '#/core/text/isEmailAddress';
import messages from '#/i18n/messages';
import type { Rule } from '#/ui/form/createValidator';
import { ifGiven, isGiven, isText } from '#/ui/form/rules';

export const FIELD_PASSWORD_MIN_LENGTH = 6;

const { codeRequired, emailRequired, invalidEmail, passwordRequired, minCharsRequired, passwordValidChars } =
  messages.app.form.error;

export const emailRules: Rule[] = [
  { validator: isGiven, message: emailRequired },
  { validator: ifGiven(isEmailAddress), message: invalidEmail },
];

export const requiredPasswordRule: Rule = { validator: isGiven, message: passwordRequired };

export const codeRules = (length: number): Rule[] => [
  { validator: isText((code) => code.length === length), message: codeRequired },
];

/** For a password that is being chosen. An old one is taken as it is. */
export const newPasswordRules: Rule[] = [
  requiredPasswordRule,
  {
    validator: ifGiven((password) => password.length >= FIELD_PASSWORD_MIN_LENGTH),
    message: minCharsRequired,
    messageValues: { min: FIELD_PASSWORD_MIN_LENGTH },
  },
  {
    validator: ifGiven((password) => /[a-z]/i.test(password) && /[^a-z]/i.test(password)),
    message: passwordValidChars,
  },
];
