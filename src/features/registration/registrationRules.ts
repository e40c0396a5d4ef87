import { emailRules, newPasswordRules } from '#/features/signIn/credentialRules';
import { referralCodeOf } from '#/features/signIn/registerForm';
import { createValidator, type Validate } from '#/ui/form/createValidator';

const validateFields = createValidator({ email: emailRules, password: newPasswordRules });

/** The service's word on a code doesn't concern the one that is being typed in its place. */
export const validateRegistration: Validate = (values, form) => ({
  ...validateFields(values, form),
  ...(referralCodeOf(values) !== values.referralCode && { referralCode: undefined }),
});
