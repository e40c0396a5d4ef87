import { StyleSheet, type ColorValue, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import messages from '#/i18n/messages';
import { AnalyticsTouchable, type AnalyticsTouchableProps } from '../button/AnalyticsTouchable';
import { Icon, type IconName } from '../picture/Icon';
import { H5 } from '../text/Text';
import { centred, colors } from '../theme/theme';
import { useHeaderText, type HeaderText } from './useHeaderText';

export const HEADER_INFO_TYPES = { ICON: 'icon', TEXT: 'text' } as const;

type Props = Pick<AnalyticsTouchableProps, 'onPress' | 'analyticsEvent'> & {
  type?: (typeof HEADER_INFO_TYPES)[keyof typeof HEADER_INFO_TYPES];
  icon?: IconName;
  /** Names the icon, too, to a screen reader. */
  text?: HeaderText;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A small icon or word at a header's right. Most open a help article. */
export function HeaderInfo({
  type = HEADER_INFO_TYPES.ICON,
  icon,
  text,
  color,
  style,
  containerStyle,
  ...press
}: Props) {
  const textOf = useHeaderText();
  const label = textOf(text || messages.app.commons.navigation.help);
  return (
    <AnalyticsTouchable {...press} accessibilityLabel={label} style={[styles.block, containerStyle]}>
      {type === HEADER_INFO_TYPES.ICON ? (
        <Icon name={icon || 'info'} style={[styles.icon, color ? { color } : null, style]} />
      ) : (
        <H5 color={color} style={[styles.text, style]}>
          {label}
        </H5>
      )}
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  block: { width: 50, height: '100%', ...centred },
  icon: { color: colors.TEXT_GREEN, fontSize: 24 },
  text: { textAlign: 'center' },
});
