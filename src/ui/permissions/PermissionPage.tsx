import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { colors, sizes } from '../theme/theme';
import { Forest } from './Forest';

/** Fills the screen that a missing permission holds back. */
export const PermissionPage = ({ children }: { children?: ReactNode }) => (
  <View style={styles.page}>
    <View style={styles.outer} />
    <View style={styles.middle}>
      <View style={StyleSheet.absoluteFill}>
        <Forest width="100%" height="100%" />
      </View>
      <View>
        <Logo width={148} height={124} />
      </View>
    </View>
    <View style={[styles.outer, styles.block]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  outer: { flex: 2 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  block: { padding: sizes.SPACING_M },
});
