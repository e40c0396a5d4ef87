import { StyleSheet, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';

type Props = { onPress: () => void; color?: ColorValue; style?: StyleProp<ViewStyle>; testId?: string };

/** The cross in the header of a screen that is closed, not left. */
export function HeaderRightClose({ onPress, color, style, testId }: Props) {
  const text = useText();
  return (
    <Touchable
      accessibilityLabel={text(messages.app.commons.navigation.close)}
      testID={testId}
      onPress={() => onPress()}
      style={[styles.area, style]}
    >
      <Icon name="cross" size={24} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingRight: 15 },
});
