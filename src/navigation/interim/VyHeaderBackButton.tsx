import { Pressable, StyleSheet, type ColorValue } from 'react-native';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';

type Props = { onPress?: () => void; color?: ColorValue };

/** Stands in for the kit's back button, and goes when that arrives. */
export function VyHeaderBackButton({ onPress = () => back(), color = colors.TEXT_GREEN }: Props) {
  const text = useText();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={text(messages.app.commons.navigation.previous)}
      onPress={onPress}
      style={styles.area}
    >
      <Icon name="arrow-left" color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { paddingLeft: 16, paddingRight: 12 },
});
