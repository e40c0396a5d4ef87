import { codeRules } from '#/features/signIn/credentialRules';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { isText } from '#/ui/form/rules';

const { invalidPhone, phoneRequired } = messages.app.form.error;

export const CODE_LENGTH = 4;

export const validateCode = createValidator({ code: codeRules(CODE_LENGTH) });

export const validatePhone = createValidator({
  phone: [
    { validator: isText(), message: phoneRequired },
    { validator: isText((phone) => /^\d+(-\d+)*$/.test(phone) && phone.length >= 5), message: invalidPhone },
  ],
});
