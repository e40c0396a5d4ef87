import type { ViewProps } from 'react-native';

export type Movement = {
  of: 'opacity' | 'scale' | 'translateY';
  from: number;
  to: number;
  /** In milliseconds for one way, as is the delay. */
  duration: number;
  delay?: number;
  /** There and back, without end. */
  repeats?: boolean;
};

/**
 * A view that eases along one movement by itself, off the script's thread. Another movement starts it anew. For a user
 * who has asked for less motion it stands at its end, or at its start if it repeats.
 */
export type MotionProps = ViewProps & Movement;
