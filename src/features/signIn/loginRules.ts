import { isEmailAddress } from '#/core/text/isEmailAddress';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { ifGiven, isGiven } from '#/ui/form/rules';
import { requiredPasswordRule } from './credentialRules';

const { usernameRequired, usernameIncorrectType } = messages.app.form.error;

export const validateLogin = createValidator({
  username: [
    { validator: isGiven, message: usernameRequired },
    { validator: ifGiven(isEmailAddress), message: usernameIncorrectType },
  ],
  password: [requiredPasswordRule],
});
