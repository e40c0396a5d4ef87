import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { sizes } from '#/ui/theme/theme';

/** The buttons at a screen's foot. */
export const Footer = ({ children }: PropsWithChildren) => <View style={styles.footer}>{children}</View>;

const styles = StyleSheet.create({
  footer: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE, paddingTop: sizes.SPACING_XS },
});
