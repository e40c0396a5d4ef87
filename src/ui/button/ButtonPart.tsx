import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Loader } from '../Loader';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { H5 } from '../text/Text';
import { inRow, sizes } from '../theme/theme';

const ICON_SIZE = 24;

type Props = {
  side: 'left' | 'right';
  color: string;
  /** In the row's flow instead of at the button's edge. */
  isInline: boolean;
  icon?: PictureSource;
  iconSize?: number;
  text?: string;
  inProgress?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** What stands at one end of a button: an icon, a short text or, while something runs, a loader. */
export function ButtonPart({
  side,
  color,
  isInline,
  icon,
  iconSize = ICON_SIZE,
  text,
  inProgress,
  style,
  iconStyle,
  textStyle,
}: Props) {
  const wrapperStyle = [styles.wrapper, styles[side], isInline && styles.inline, style];
  if (inProgress) return <Loader color={color} style={wrapperStyle} />;
  return (
    <View style={wrapperStyle}>
      {icon && (
        <View style={[styles.icon, side === 'right' && styles.iconRight]}>
          <Illustration source={icon} size={iconSize} style={[styles.picture, { color }, iconStyle]} />
        </View>
      )}
      {text && <H5 style={[styles.text, { color }, textStyle]}>{text}</H5>}
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { position: 'absolute', ...inRow, justifyContent: 'center' },
  left: { left: 0, marginRight: sizes.SPACING_XS },
  right: { right: 0, marginLeft: sizes.SPACING_XS },
  inline: { position: 'relative' },
  icon: { width: ICON_SIZE, height: ICON_SIZE, ...inRow },
  iconRight: { justifyContent: 'flex-end' },
  picture: { width: ICON_SIZE, height: ICON_SIZE },
  text: { marginLeft: sizes.SPACING_XXS },
});
