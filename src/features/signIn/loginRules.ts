import Joi from 'joi';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { emailSchema, passwordIsRequired } from './credentialRules';

const { usernameRequired, usernameIncorrectType } = messages.app.form.error;

export const validateLogin = createValidator({
  username: [
    { schema: Joi.any().required(), message: usernameRequired },
    { schema: emailSchema, message: usernameIncorrectType },
  ],
  password: [passwordIsRequired],
});
