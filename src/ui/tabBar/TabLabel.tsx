import { Platform, StyleSheet } from 'react-native';
import { lineHeight } from '#/core/components/lineHeight';
import { FN, type TextProps } from '../text/Text';
import { colors, font } from '../theme/theme';

export const TabLabel = ({ isActive, style, ...props }: TextProps & { isActive?: boolean }) => (
  <FN {...props} style={[styles.label, style, isActive && styles.active]} />
);

const styles = StyleSheet.create({
  label: {
    width: '100%',
    marginTop: 4,
    textAlign: 'center',
    color: colors.TEXT_GREY_LIGHT,
    fontSize: Platform.OS === 'android' ? 9 : font.FONT_SIZE_XXS,
    lineHeight: lineHeight(font.FONT_SIZE_XS, font.FONT_LINE_HEIGHT_XXS),
  },
  active: { color: colors.TEXT_GREEN },
});
