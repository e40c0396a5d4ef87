import Joi from 'joi';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';

const { codeRequired, invalidPhone, phoneRequired } = messages.app.form.error;

export const CODE_LENGTH = 4;

export const validateCode = createValidator({
  code: [{ schema: Joi.string().length(CODE_LENGTH).required(), message: codeRequired }],
});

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
