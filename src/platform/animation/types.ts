import type { AnimationObject } from 'lottie-react-native';
import type { StyleProp, ViewStyle } from 'react-native';

export type VectorAnimationProps = {
  /** A document in the Lottie format. It loops, at its own frame rate. */
  source: AnimationObject;
  /** The side of its square view, unless `style` gives another. */
  size: number;
  fit?: 'contain' | 'cover';
  /** Turned off, it stands where it is, and later goes on from there. */
  isPlaying?: boolean;
  style?: StyleProp<ViewStyle>;
};
