import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { Logo } from '#/assets/brand/Logo';
import { SplashGround } from '#/features/signIn/components/SplashGround';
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
      {registrationStep === registrationSteps.logo && (
        <Animated.View exiting={FadeOut.duration(FADE)} style={styles.logo}>
          <PulsatingElement>
            <Logo />
          </PulsatingElement>
        </Animated.View>
      )}
      {registrationStep === registrationSteps.selectCountry && <CountryStep {...props} />}
    </View>
  );
}

/** Takes the place of the logo when that has faded. Nobody should press what they can't see yet. */
function CountryStep(props: StepProps) {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), FADE);
    return () => clearTimeout(timer);
  }, []);

  return (
    isShown && (
      <FadeInWrapper duration={FADE} style={styles.layer}>
        <Wrapper>
          <CountryAndLanguage {...props} />
        </Wrapper>
      </FadeInWrapper>
    )
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  layer: { flex: 1 },
});
