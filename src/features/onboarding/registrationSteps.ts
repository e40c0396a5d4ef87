/** The first run of the app, in its order. */
export const registrationSteps = { logo: 0, selectCountry: 2, loginOrCreateAccount: 4 } as const;

export type RegistrationStep = (typeof registrationSteps)[keyof typeof registrationSteps];
