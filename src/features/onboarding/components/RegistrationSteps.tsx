import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { SplashGround } from '#/features/signIn/components/SplashGround';
import { Motion } from '#/platform/motion';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { FocusArea } from '#/ui/layout/FocusArea';
import { PulsatingElement } from '#/ui/PulsatingElement';
import { registrationSteps, type RegistrationStep } from '../registrationSteps';
import { OnboardingCarousal } from '../screens/OnboardingCarousal';
import { CountryAndLanguage } from './CountryAndLanguage';
import { Wrapper } from './Wrapper';

type StepProps = { setRegistrationStep: (step: RegistrationStep) => void };

const FADE = 500;

export function RegistrationSteps({ registrationStep, ...props }: StepProps & { registrationStep: RegistrationStep }) {
  if (registrationStep === registrationSteps.loginOrCreateAccount) {
    return (
      <FocusArea>
        <OnboardingCarousal />
      </FocusArea>
    );
  }
  return (
    <View style={styles.screen}>
      <SplashGround />
      <LogoAndCountry isLogoOver={registrationStep === registrationSteps.selectCountry} {...props} />
    </View>
  );
}

/** The question fades in while the logo fades out, and can be answered at once. */
function LogoAndCountry({ isLogoOver, ...props }: StepProps & { isLogoOver: boolean }) {
  const [hasFaded, setHasFaded] = useState(false);
  useEffect(() => {
    if (!isLogoOver) return;
    const timer = setTimeout(() => setHasFaded(true), FADE);
    return () => clearTimeout(timer);
  }, [isLogoOver]);

  return (
    <>
      {!hasFaded && (
        <Motion of="opacity" from={1} to={isLogoOver ? 0 : 1} duration={FADE} style={styles.logo}>
          <PulsatingElement>
            <Logo />
          </PulsatingElement>
        </Motion>
      )}
      {isLogoOver && (
        <FadeInWrapper duration={FADE} style={styles.layer}>
          <Wrapper>
            <CountryAndLanguage {...props} />
          </Wrapper>
        </FadeInWrapper>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  layer: { flex: 1 },
});
