import Joi from 'joi';
import messages from '#/i18n/messages';
import type { Rule } from '#/ui/form/createValidator';

export const FIELD_PASSWORD_MIN_LENGTH = 6;

const { codeRequired, emailRequired, invalidEmail, passwordRequired, minCharsRequired, passwordValidChars } =
  messages.app.form.error;

export const emailSchema = Joi.string().email({ tlds: false, minDomainSegments: 2 });

export const emailRules: Rule[] = [
  { schema: Joi.any().required(), message: emailRequired },
  { schema: emailSchema, message: invalidEmail },
];

export const passwordIsRequired: Rule = { schema: Joi.any().required(), message: passwordRequired };

export const codeRules = (length: number): Rule[] => [
  { schema: Joi.string().length(length).required(), message: codeRequired },
];

/** For a password that is being chosen. An old one is taken as it is. */
export const newPasswordRules: Rule[] = [
  passwordIsRequired,
  {
    schema: Joi.string().min(FIELD_PASSWORD_MIN_LENGTH),
    message: minCharsRequired,
    messageValues: { min: FIELD_PASSWORD_MIN_LENGTH },
  },
  {
    schema: Joi.string()
      .pattern(/[a-z]/i)
      .pattern(/[^a-z]/i),
    message: passwordValidChars,
  },
];
