import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Icon, type IconName } from '../picture/Icon';
import { disc } from '../theme/scaling';
import { colors } from '../theme/theme';
import type { ButtonTheme } from './buttonColorsSchema';
import { ButtonNew } from './ButtonNew';

type Props = {
  /** Of the item, where there are several. */
  name?: string;
  onPress?: () => unknown;
  icon?: IconName;
  theme?: ButtonTheme;
  styleWrapper?: StyleProp<ViewStyle>;
  styleIcon?: StyleProp<TextStyle>;
};

/** Takes an item away. */
export function CloseButton({ name = '', onPress, icon = 'minus', theme = 'red', styleWrapper, styleIcon }: Props) {
  const text = useText();
  return (
    <ButtonNew
      accessibilityLabel={`${text(messages.app.commons.navigation.remove)} ${name}`.trim()}
      isOverNeighbours
      theme={theme}
      onPress={onPress}
      activeOpacity={0.5}
      styleWrapper={[styles.circle, styleWrapper]}
      styleText={styles.content}
    >
      <Icon name={icon} style={[styles.icon, styleIcon]} />
    </ButtonNew>
  );
}

const styles = StyleSheet.create({
  circle: { ...disc(32), paddingHorizontal: 0, paddingVertical: 0 },
  content: { width: 'auto' },
  icon: { fontSize: 24, color: colors.TEXT_WHITE },
});
