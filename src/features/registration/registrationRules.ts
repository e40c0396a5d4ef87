import { emailRules, newPasswordRules } from '#/features/signIn/credentialRules';
import { createValidator } from '#/ui/form/createValidator';

export const validateRegistration = createValidator({ email: emailRules, password: newPasswordRules });
