import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { FN } from './text/Text';
import { colors, font, sizes } from './theme/theme';

type Props = {
  isVisible?: boolean;
  text?: string;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
};

/** Stands beside a heading. Its word is the same in every language. */
export const Beta = ({ isVisible = true, text, style, styleText }: Props) =>
  isVisible && (
    <View style={[styles.pill, style]}>
      <FN style={[styles.label, styleText]}>{text || 'BETA'}</FN>
    </View>
  );

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    marginLeft: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_L,
    borderWidth: 1,
    borderColor: colors.BACKGROUND_HIGHTLIGH_MEDIUM,
    backgroundColor: colors.BACKGROUND_HIGHTLIGH_MEDIUM,
  },
  label: {
    alignSelf: 'center',
    paddingHorizontal: 6,
    color: colors.TEXT_WHITE,
    fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM,
  },
});
