import { StyleSheet, View } from 'react-native';
import { Splash } from '#/assets/brand/Splash';

/** The picture behind every screen on the way into the app. */
export const SplashBackground = () => (
  <View style={styles.background}>
    <Splash width="100%" height="100%" />
  </View>
);

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
});
