import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Logo } from '#/assets/brand/Logo';
import { AUTH_LOGIN, AUTH_REGISTER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectGiftPromoCode } from '#/core/user/userSelectors';
import { SplashShade } from '#/features/signIn/components/SplashShade';
import { LastUsedVariant } from '#/features/signIn/components/LastUsedVariant';
import { SplashBackground } from '#/features/signIn/components/SplashBackground';
import messages, { useText } from '#/i18n/messages';
import { Banner } from '#/ui/Banner';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H1 } from '#/ui/text/Text';
import { isSmallScreenHeight600, isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { CountryButton } from '../components/CountryButton';
import { FloatingPackages } from '../components/FloatingPackages';
import { NewCountryLanguageModal } from '../components/NewCountryLanguageModal';
import { Stats } from '../components/Stats';
import { useEnterAppOnceSignedIn } from '../useEnterAppOnceSignedIn';

const FADE = 500;
const DRAWING = { min: 66, max: isSmallScreenHeightBase ? 213 : 267 };

/** The welcome for everybody who isn't signed in. */
export function OnboardingCarousal() {
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  const hasGift = Boolean(useSelect(selectGiftPromoCode));
  const [isBannerOpen, setIsBannerOpen] = useState(true);
  const [isCountrySheetOpen, setIsCountrySheetOpen] = useState(false);
  const [drawingHeight, setDrawingHeight] = useState(DRAWING.min);
  useEnterAppOnceSignedIn();

  const { gift, onboarding } = messages.app;
  const insets = { paddingTop: top + sizes.SPACING_BASE, paddingBottom: bottom + sizes.SPACING_BASE };
  return (
    <View style={styles.screen}>
      <SplashBackground />
      <FadeInWrapper duration={FADE} style={styles.screen}>
        <SplashShade />
        <ScrollContainer contentContainerStyle={[styles.column, insets]}>
          <CountryButton onPress={() => setIsCountrySheetOpen(true)} />
          <View style={styles.middle}>
            <View style={styles.drawing} onLayout={({ nativeEvent }) => setDrawingHeight(nativeEvent.layout.height)}>
              <FloatingPackages height={drawingHeight}>
                <Logo />
              </FloatingPackages>
            </View>
            <H1 style={styles.message}>{text(onboarding.welcome.message)}</H1>
          </View>
          <Stats />
          <LastUsedVariant
            linkLogIn={AUTH_LOGIN}
            linkRegister={AUTH_REGISTER}
            loginButtonCustomText={text(onboarding.button.secondary)}
            signUpButtonCustomText={text(onboarding.button.primary)}
            isFromCarousal
          />
        </ScrollContainer>
        <Banner
          isVisible={hasGift && isBannerOpen}
          title={text(gift.haveLink)}
          description={text(gift.loginToRedeem)}
          onPress={() => setIsBannerOpen(false)}
          wrapperStyle={[styles.banner, { top }]}
          titleStyle={styles.white}
          descriptionStyle={styles.white}
          iconStyles={styles.white}
        />
      </FadeInWrapper>
      <NewCountryLanguageModal isVisible={isCountrySheetOpen} close={() => setIsCountrySheetOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: {
    flexGrow: 1,
    gap: isSmallScreenHeight600 ? sizes.SPACING_BASE : sizes.SPACING_M,
    paddingHorizontal: sizes.SPACING_BASE,
  },
  middle: { flexGrow: 1, ...centred, gap: sizes.SPACING_BASE },
  /** It leaves the texts their lines, so that the last button stands above the system's bar. */
  drawing: { alignItems: 'center', flexGrow: 1, minHeight: DRAWING.min, maxHeight: DRAWING.max },
  message: { color: colors.TEXT_WHITE, textAlign: 'center' },
  banner: { position: 'absolute', zIndex: 1, width: '100%', backgroundColor: colors.BACKGROUND_HIGHTLIGH_MEDIUM },
  white: { color: colors.TEXT_WHITE },
});
