import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '../button/Touchable';

type Props = { onPress?: () => void; style: StyleProp<ViewStyle> };

/** The bar by which a sheet is dragged away. A press closes one that has no other button for it. */
export function Grabber({ onPress, style }: Props) {
  const text = useText();
  const bar = <View style={style} />;
  return onPress ? (
    <Touchable
      accessibilityLabel={text(messages.app.commons.navigation.close)}
      isOverNeighbours
      onPress={onPress}
      style={styles.beside}
    >
      {bar}
    </Touchable>
  ) : (
    bar
  );
}

/** A finger seldom meets the middle of a bar. */
const styles = StyleSheet.create({ beside: { paddingHorizontal: 18 } });
