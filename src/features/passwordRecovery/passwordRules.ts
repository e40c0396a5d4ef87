import { codeRules, emailRules, newPasswordRules, requiredPasswordRule } from '#/features/signIn/credentialRules';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';

export const CODE_LENGTH = 6;

/** Of what stands in an e-mail, in milliseconds. */
export const LINK_LIFE = 60 * 60_000;

const { repeatPasswordMatch } = messages.app.form.error;

export const validateEmail = createValidator({ email: emailRules });

export const validateCode = createValidator({ code: codeRules(CODE_LENGTH) });

export const validateNewPassword = createValidator({
  password: newPasswordRules,
  passwordRepeat: [
    requiredPasswordRule,
    {
      validator: ({ value, values }) => value === undefined || value === values.password,
      message: repeatPasswordMatch,
    },
  ],
});
