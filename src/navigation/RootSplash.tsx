import { StyleSheet, View } from 'react-native';
import { Logo } from '#/assets/brand/Logo';
import { windowSize } from '#/platform/windowSize';
import { PulsatingElement } from '#/ui/PulsatingElement';

export const RootSplash = () => (
  <View style={styles.container}>
    <View style={styles.wrapperLogo}>
      <PulsatingElement>
        <Logo />
      </PulsatingElement>
    </View>
  </View>
);

const styles = StyleSheet.create({
  container: { flex: 1, height: windowSize.height, backgroundColor: 'black' },
  wrapperLogo: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
});
