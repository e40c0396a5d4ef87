import Joi from 'joi';
import { codeRules } from '#/features/signIn/credentialRules';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';

const { invalidPhone, phoneRequired } = messages.app.form.error;

export const CODE_LENGTH = 4;

export const validateCode = createValidator({ code: codeRules(CODE_LENGTH) });

export const validatePhone = createValidator({
  phone: [
    { schema: Joi.string().required(), message: phoneRequired },
    {
      schema: Joi.string()
        .pattern(/^\d+(-\d+)*$/)
        .min(5)
        .required(),
      message: invalidPhone,
    },
  ],
});
