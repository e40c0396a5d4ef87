import { StyleSheet, View, type StyleProp, type TextStyle, type ViewProps, type ViewStyle } from 'react-native';
import { FN } from '../text/Text';
import { colors, inRow, sizes } from '../theme/theme';

type BorderProps = ViewProps & {
  /** Stands in the middle, between two rules. */
  text?: string;
  /** Of the text. */
  color?: string;
  styleWrapper?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
};

/** A hairline across. */
export function Border({ text, color, style, styleWrapper, styleText, ...props }: BorderProps) {
  const rule = <View {...props} style={[styles.border, style]} />;
  if (!text) return rule;
  return (
    <View style={[styles.wrapper, styleWrapper]}>
      {rule}
      <FN color={color || colors.TEXT_GREY_LIGHT} style={[styles.text, styleText]}>
        {text}
      </FN>
      {rule}
    </View>
  );
}

/** A hairline between blocks that stand side by side. */
export const VerticalBorder = ({ isVisible = true, style, ...props }: ViewProps & { isVisible?: boolean }) =>
  isVisible && <View {...props} style={[styles.vertical, style]} />;

const styles = StyleSheet.create({
  border: {
    flex: 1,
    width: '100%',
    height: 1,
    maxHeight: 1,
    paddingVertical: 0.5,
    backgroundColor: colors.BORDER_GREY,
  },
  vertical: { flex: 1, width: 1, maxWidth: 1, backgroundColor: colors.BORDER_GREY },
  wrapper: { width: '100%', ...inRow, justifyContent: 'center' },
  text: { marginHorizontal: sizes.SPACING_XS },
});
