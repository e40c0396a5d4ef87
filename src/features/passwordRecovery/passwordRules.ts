import Joi from 'joi';
import { emailRules, newPasswordRules, passwordIsRequired } from '#/features/signIn/credentialRules';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';

export const CODE_LENGTH = 6;

const { codeRequired, repeatPasswordMatch } = messages.app.form.error;

export const validateAddress = createValidator({ email: emailRules });

export const validateCode = createValidator({
  code: [{ schema: Joi.string().length(CODE_LENGTH).required(), message: codeRequired }],
});

export const validateNewPassword = createValidator({
  password: newPasswordRules,
  passwordRepeat: [passwordIsRequired, { schema: Joi.valid(Joi.ref('password')), message: repeatPasswordMatch }],
});
