import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { H3, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = PropsWithChildren<{ title?: string; description?: string }>;

/** The yellow band that asks for a verification; its children are the buttons. */
export const VerifyPrompt = ({ title, description, children }: Props) => (
  <View style={styles.band}>
    <H3>{title}</H3>
    <PS>{description}</PS>
    <View style={styles.buttons}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  band: {
    width: '100%',
    gap: sizes.SPACING_XXS,
    padding: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WARNING_MEDIUM,
  },
  buttons: { flexDirection: 'row', gap: sizes.SPACING_XS, marginTop: sizes.SPACING_XS },
});
