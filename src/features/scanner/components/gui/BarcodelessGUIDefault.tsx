import scannerIdle from '#/assets/animations/scannerIdle.json';
import { View } from 'react-native';
import { VectorAnimation } from '#/platform/animation';
import { photoWindow } from './photoWindow';

/** Photo mode waits for the shutter. */
export const BarcodelessGUIDefault = () => (
  <View style={photoWindow}>
    <VectorAnimation source={scannerIdle} size={100} />
  </View>
);
