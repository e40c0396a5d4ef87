import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** Darkens the splash picture towards its end, where texts and buttons stand on it. */
export const SplashShade = () => (
  <LinearGradient colors={['#10131800', '#101318D9']} locations={[0.35, 1]} style={styles.dusk} />
);

const styles = StyleSheet.create({
  dusk: { ...StyleSheet.absoluteFill },
});
