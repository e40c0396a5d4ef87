/** The road into the app comes as a whole: whoever loses the network on the way can still go on. */
export { ExpiredPassword } from '#/features/passwordRecovery/screens/ExpiredPassword';
export { ForgotPassword } from '#/features/passwordRecovery/screens/ForgotPassword';
export { RecoverPasswordCode } from '#/features/passwordRecovery/screens/RecoverPasswordCode';
export { RecoverPasswordNewPass } from '#/features/passwordRecovery/screens/RecoverPasswordNewPass';
export { RecoverPasswordScreen } from '#/features/passwordRecovery/screens/RecoverPasswordScreen';
export { Register } from '#/features/registration/screens/Register';
export { Login } from '#/features/signIn/screens/Login';
