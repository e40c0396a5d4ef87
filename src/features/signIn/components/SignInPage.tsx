import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Logo } from '#/assets/brand/Logo';
import { useWindowSize } from '#/platform/windowSize';
import { FormPage } from '#/ui/form/FormPage';
import { ARROW_TOP } from '#/ui/header/headerHeight';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { useBottomInset } from '#/ui/layout/useBottomInset';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { SplashShade } from './SplashShade';
import { SplashBackground } from './SplashBackground';

const LOWEST_WINDOW_WITH_LOGO = 740;

/** The ground of logging in and of creating an account. The children stand at its end. */
export function SignInPage({ hasLogo = true, children }: PropsWithChildren<{ hasLogo?: boolean }>) {
  const { top } = useSafeAreaInsets();
  const hasRoom = useWindowSize().height >= LOWEST_WINDOW_WITH_LOGO;
  return (
    <View style={[styles.screen, { paddingBottom: useBottomInset() }]}>
      <SplashBackground />
      <SplashShade />
      <FormPage style={{ marginTop: top }} contentContainerStyle={styles.column}>
        <VyHeaderBackButton color={colors.TEXT_WHITE} styleWrapper={styles.back} />
        <View style={styles.middle}>
          {hasLogo && hasRoom && (
            <View style={styles.logo}>
              <Logo />
            </View>
          )}
        </View>
        <View style={styles.content}>{children}</View>
      </FormPage>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flexGrow: 1, paddingTop: ARROW_TOP },
  back: { alignSelf: 'flex-start' },
  middle: { flexGrow: 1, ...centred },
  logo: { marginBottom: sizes.SPACING_S },
  content: { alignItems: 'center', paddingHorizontal: sizes.SPACING_BASE },
});
