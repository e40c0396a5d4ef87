import type { TextStyle } from 'react-native';
import { colors, font } from '../theme/theme';

/** A typed text. The box around it shows the focus in place of a browser's outline. */
export const inputTextStyle: TextStyle = {
  width: '100%',
  fontSize: font.FONT_SIZE_BASE,
  fontWeight: font.FONT_WEIGHT_LIGHT,
  fontFamily: font.FONT_FAMILY_ANTARCTICA_LIGHT,
  color: colors.TEXT_BLACK,
  textDecorationLine: 'none',
  outlineStyle: 'solid',
  outlineWidth: 0,
};
