import { View, type ViewStyle } from 'react-native';
import type { FadeMaskProps } from './types';

export type * from './types';

export function FadeMask({ from, style, children }: FadeMaskProps) {
  const mask: ViewStyle & { maskImage: string } = {
    overflow: 'hidden',
    maskImage: `linear-gradient(to right, black ${from * 100}%, transparent)`,
  };
  return <View style={[style, mask]}>{children}</View>;
}
