import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { FadeMaskProps } from './types';

export type * from './types';

export const FadeMask = ({ from, style, children }: FadeMaskProps) => (
  <MaskedView
    style={style}
    maskElement={
      <LinearGradient
        colors={['black', 'transparent']}
        locations={[from, 1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    }
  >
    {children}
  </MaskedView>
);
