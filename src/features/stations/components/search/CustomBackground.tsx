import { StyleSheet, View } from 'react-native';
import { windowHeight, windowWidth } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';

/** Lets the map be seen above the card, and is white below it. */
export const CustomBackground = () => (
  <View pointerEvents="none" style={styles.window}>
    <View style={styles.ground} />
  </View>
);

const styles = StyleSheet.create({
  window: { position: 'absolute', width: windowWidth, height: windowHeight, justifyContent: 'flex-end' },
  ground: { height: '20%', backgroundColor: colors.BACKGROUND_WHITE },
});
