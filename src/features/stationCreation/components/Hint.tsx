import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = PropsWithChildren<{ icon: PictureSource; style?: StyleProp<ViewStyle> }>;

/** A remark in a box, beside its glyph. */
export const Hint = ({ icon, style, children }: Props) => (
  <View style={[styles.box, style]}>
    <Illustration source={icon} size={20} />
    <PS style={styles.text}>{children}</PS>
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: '100%',
    ...inRow,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    borderWidth: 1,
    borderRadius: sizes.RADIUS_M,
    borderColor: colors.BACKGROUND_GREY_DARK,
  },
  text: { flex: 1 },
});
