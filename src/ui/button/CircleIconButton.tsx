import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Icon, type IconName } from '../picture/Icon';
import { disc } from '../theme/scaling';
import { colors } from '../theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

type Props = Omit<TouchableProps, 'style' | 'children'> & {
  iconName?: IconName;
  styleWrapper?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  testId?: string;
};

/** Closes what it lies on. With another icon it does something else, and needs a label that says what. */
export function CircleIconButton({ iconName = 'cross', styleWrapper, iconStyle, testId, ...props }: Props) {
  const text = useText();
  return (
    <Touchable
      testID={testId}
      accessibilityLabel={iconName === 'cross' ? text(messages.app.commons.navigation.close) : undefined}
      {...props}
      style={[styles.circle, styleWrapper]}
    >
      <Icon name={iconName} style={[styles.icon, iconStyle]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Round also where its owner makes it larger.
  circle: { ...disc(32), zIndex: 1, borderRadius: 100, backgroundColor: colors.TEXT_WHITE },
  icon: { color: colors.TEXT_GREY_LIGHT, fontSize: 24 },
});
