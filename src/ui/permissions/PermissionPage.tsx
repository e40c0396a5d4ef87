import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { ScrollContainer } from '../layout/ScrollContainer';
import { SizeDetector } from '../layout/SizeDetector';
import { isSmallScreenHeight600 } from '../theme/scaling';
import { centred, colors, sizes } from '../theme/theme';
import { Forest } from './Forest';

const LOGO = isSmallScreenHeight600 ? { width: 111, height: 93 } : { width: 148, height: 124 };
const LOWEST_FOREST = LOGO.height + 2 * sizes.SPACING_XS;

/** Fills the screen that a missing permission holds back: two fifths are empty, one is forest, and two tell why. */
export const PermissionPage = ({ children }: { children?: ReactNode }) => (
  <SizeDetector style={styles.page}>
    {({ height }) => (
      <ScrollContainer style={!height && styles.unmeasured} contentContainerStyle={styles.bands}>
        <View style={styles.sky} />
        <View aria-hidden style={[styles.forest, { height: Math.max(height / 5, LOWEST_FOREST) }]}>
          <View style={StyleSheet.absoluteFill}>
            <Forest width="100%" height="100%" />
          </View>
          <View>
            <Logo {...LOGO} />
          </View>
        </View>
        {/* Where this needs more, as on a low window, the sky gives way. */}
        <View style={[styles.block, { minHeight: (height * 2) / 5 }]}>{children}</View>
      </ScrollContainer>
    )}
  </SizeDetector>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  unmeasured: { opacity: 0 },
  bands: { flexGrow: 1 },
  sky: { flexGrow: 1 },
  forest: { ...centred, overflow: 'hidden' },
  block: { paddingTop: sizes.SPACING_M, paddingHorizontal: sizes.SPACING_BASE },
});
