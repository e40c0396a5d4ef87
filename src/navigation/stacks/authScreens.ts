/** The road into the app comes as a whole: whoever loses the network on the way can still go on. */
export { OnboardingCarousal } from '#/features/onboarding/screens/OnboardingCarousal';
export { PreRegistration } from '#/features/onboarding/screens/PreRegistration';
export { Login } from '#/features/signIn/screens/Login';
