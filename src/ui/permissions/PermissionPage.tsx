import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { ScrollContainer } from '../layout/ScrollContainer';
import { isSmallScreenHeight600 } from '../theme/scaling';
import { centred, colors, sizes } from '../theme/theme';
import { Forest } from './Forest';

const ARCH = isSmallScreenHeight600 ? 88 : 178;

/** Fills the screen that a missing permission holds back. */
export const PermissionPage = ({ children }: { children?: ReactNode }) => (
  <View style={styles.page}>
    <ScrollContainer contentContainerStyle={styles.column}>
      <View aria-hidden style={styles.arch}>
        <View style={StyleSheet.absoluteFill}>
          <Forest width="100%" height="100%" />
        </View>
        <View>
          <Logo width={ARCH * 0.4} height={ARCH * 0.44} />
        </View>
      </View>
      {children}
    </ScrollContainer>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  column: { flexGrow: 1, justifyContent: 'center', gap: sizes.SPACING_M, padding: sizes.SPACING_BASE },
  arch: {
    alignSelf: 'center',
    width: ARCH,
    height: ARCH * 0.85,
    ...centred,
    overflow: 'hidden',
    borderRadius: sizes.RADIUS_M,
    borderTopLeftRadius: ARCH / 2,
    borderTopRightRadius: ARCH / 2,
  },
});
