import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Logo } from '#/assets/brand/Logo';
import { Companions } from '#/assets/illustrations/Companions';
import { useHasLasted } from '#/core/time/useHasLasted';
import { SplashBackground } from '#/features/signIn/components/SplashBackground';
import messages, { useText } from '#/i18n/messages';
import { Motion } from '#/platform/motion';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { FocusArea } from '#/ui/layout/FocusArea';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { PulsatingElement } from '#/ui/PulsatingElement';
import { H1, P } from '#/ui/text/Text';
import { windowHeight } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { registrationSteps, type RegistrationStep } from '../registrationSteps';
import { OnboardingCarousal } from '../screens/OnboardingCarousal';
import { NewChooseLanguage } from './NewChooseLanguage';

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
      <SplashBackground />
      <LogoAndCountry isLogoOver={registrationStep === registrationSteps.selectCountry} {...props} />
    </View>
  );
}

/** The question fades in while the logo fades out, and can be answered at once. */
function LogoAndCountry({ isLogoOver, ...props }: StepProps & { isLogoOver: boolean }) {
  const hasFaded = useHasLasted(isLogoOver, FADE);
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

type Props = { setRegistrationStep: (step: RegistrationStep) => void };

/** The height of all else on the screen. */
const AROUND_LANGUAGES = 368;

export const CountryAndLanguage = ({ setRegistrationStep }: Props) => (
  <SafeAreaView edges={['bottom']} style={styles.area}>
    <NewChooseLanguage
      setRegistrationStep={setRegistrationStep}
      mainWrapperStyle={styles.chooser}
      wrapperStyle={styles.languages}
    />
  </SafeAreaView>
);

/** The white panel at the screen's end. It asks for the country; the children are what there is to answer with. */
export function Wrapper({ children }: PropsWithChildren) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const { title, description } = messages.app.onboarding.welcome.language;
  return (
    <View style={[styles.column, { paddingTop: top + sizes.SPACING_BASE }]}>
      <Companions />
      <ScrollContainer style={styles.panel} contentContainerStyle={styles.content}>
        <H1>{text(title)}</H1>
        <P style={styles.description}>{text(description)}</P>
        {children}
      </ScrollContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: { ...StyleSheet.absoluteFill, ...centred },
  layer: { flex: 1 },
  area: { width: '100%', backgroundColor: colors.BACKGROUND_WHITE },
  chooser: { paddingBottom: sizes.SPACING_BASE },
  /** A long list scrolls by itself, so that the button below it stays in sight. */
  languages: { maxHeight: Math.max(windowHeight - AROUND_LANGUAGES, 110) },
  column: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  panel: {
    width: '100%',
    flexGrow: 0,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  content: { paddingTop: sizes.SPACING_M, paddingHorizontal: sizes.SPACING_BASE },
  description: { marginTop: sizes.SPACING_XXS, marginBottom: sizes.SPACING_BASE, color: colors.TEXT_GREY_MEDIUM },
});
