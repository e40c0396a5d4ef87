import Joi from 'joi';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';

const { usernameRequired, usernameIncorrectType, passwordRequired } = messages.app.form.error;

const email = Joi.string().email({ tlds: false, minDomainSegments: 2 });

export const validateLogin = createValidator({
  username: [
    { schema: Joi.any().required(), message: usernameRequired },
    { schema: email, message: usernameIncorrectType },
  ],
  password: [{ schema: Joi.any().required(), message: passwordRequired }],
});
