import { useEffect, useState } from 'react';
import { splash } from '#/platform/splash';
import { RegistrationSteps } from '../components/RegistrationSteps';
import { registrationSteps, type RegistrationStep } from '../registrationSteps';

/** Together with the launch screen, which shows the same logo. */
const LOGO_TIME = 2000;

/** The first run on a phone: the logo, the country and the language, and the welcome in their place. */
export function PreRegistration() {
  const [registrationStep, setRegistrationStep] = useState<RegistrationStep>(registrationSteps.logo);

  useEffect(() => {
    const timer = setTimeout(
      () => setRegistrationStep(registrationSteps.selectCountry),
      Math.max(LOGO_TIME - splash.age(), 0),
    );
    return () => clearTimeout(timer);
  }, []);

  return <RegistrationSteps registrationStep={registrationStep} setRegistrationStep={setRegistrationStep} />;
}
