import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { Splash } from '#/assets/brand/Splash';
import { windowSize } from '#/platform/windowSize';
import { PulsatingElement } from '#/ui/PulsatingElement';

/** Shown while the saved state is restored. */
export const StartSplash = () => (
  <View style={styles.container}>
    <View style={StyleSheet.absoluteFill}>
      <Splash {...windowSize} />
    </View>
    <PulsatingElement>
      <Logo />
    </PulsatingElement>
  </View>
);

const styles = StyleSheet.create({
  container: { flex: 1, height: windowSize.height, backgroundColor: 'black', justifyContent: 'center' },
});
