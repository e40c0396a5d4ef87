import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, type IconName } from './picture/Icon';
import { PS } from './text/Text';
import { colors, sizes } from './theme/theme';

type Props = {
  iconName?: IconName;
  /** One paragraph, or several. */
  text: string | string[];
  styleWrapper?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  styleIcon?: StyleProp<TextStyle>;
};

/** What the reader must not miss, in a yellow box. */
export const WarnBlock = ({ iconName, text, styleWrapper, styleText, styleIcon }: Props) => (
  <View style={[styles.box, styleWrapper]}>
    {iconName ? <Icon name={iconName} size={25} color={colors.TEXT_BLACK} style={styleIcon} /> : null}
    <View style={styles.paragraphs}>
      {[text].flat().map((paragraph, index) => (
        <PS key={index} style={styleText}>
          {paragraph}
        </PS>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_WARNING_MEDIUM,
  },
  paragraphs: { flex: 1, justifyContent: 'center', gap: sizes.SPACING_XS },
});
