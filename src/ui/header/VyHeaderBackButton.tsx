import { Platform, StyleSheet, type ColorValue, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';
import { colors } from '../theme/theme';
import { ARROW_SIZE } from './headerHeight';

type Props = {
  /** In place of going back. */
  onPress?: () => void;
  /** "dark" draws a white arrow. */
  theme?: string;
  color?: ColorValue;
  iconStyle?: StyleProp<TextStyle>;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** The arrow at a header's left. */
export function VyHeaderBackButton({ onPress, theme, color, iconStyle, styleWrapper }: Props) {
  const text = useText();
  const themeColor = theme === 'dark' ? colors.TEXT_WHITE : colors.TEXT_GREEN;
  return (
    <Touchable
      accessibilityLabel={text(messages.app.commons.navigation.previous)}
      isOverNeighbours
      onPress={() => (onPress ? onPress() : back())}
      style={[styles.area, styleWrapper]}
    >
      <Icon name="arrow-left" style={[styles.arrow, { color: color ?? themeColor }, iconStyle]} />
    </Touchable>
  );
}

const isIOS = Platform.OS === 'ios';

const styles = StyleSheet.create({
  area: { paddingLeft: isIOS ? 0 : 16, paddingRight: 12 },
  arrow: { width: 24, fontSize: ARROW_SIZE },
});
