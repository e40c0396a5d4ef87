import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = { message: string; buttonText: string; onPress: () => void; style: StyleProp<ViewStyle> };

/** Says something over the camera's picture, and offers what to do about it. */
export const CameraBanner = ({ message, buttonText, onPress, style }: Props) => (
  <View style={[styles.banner, style]}>
    <PS aria-live="polite" style={styles.message}>
      {message}
    </PS>
    <Button variant={BUTTON_VARIANTS.TERTIARY} size={BUTTON_SIZE_TYPES.SMALL} onPress={onPress}>
      {buttonText}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    alignSelf: 'center',
    width: '95%',
    ...inRow,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    paddingLeft: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_BLACK,
  },
  message: { flex: 1, color: colors.TEXT_WHITE },
});
