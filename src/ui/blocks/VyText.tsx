import { Text, type TextProps } from 'react-native';
import { roomForText } from '../text/textStyles';
import { FONT_BOLD, FONT_LIGHT, FONT_REGULAR } from '../theme/theme';

const FAMILIES = { regular: FONT_REGULAR, light: FONT_LIGHT, lightItalic: FONT_LIGHT, bold: FONT_BOLD };

/** A text that brings its font only. */
export const VyText = ({ type = 'regular', style, ...props }: TextProps & { type?: keyof typeof FAMILIES }) => (
  <Text
    allowFontScaling={false}
    {...props}
    style={[{ fontFamily: FAMILIES[type], textAlign: 'left' }, style, roomForText(style)]}
  />
);
