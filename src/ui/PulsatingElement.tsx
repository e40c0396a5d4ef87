import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Motion } from '#/platform/motion';

type Props = PropsWithChildren<{
  scaleFrom?: number;
  scaleTo?: number;
  /** Milliseconds of one whole pulse. */
  duration?: number;
}>;

/** Makes its content breathe, without end. */
export function PulsatingElement({ children, scaleFrom = 1, scaleTo = 1.1, duration = 3000 }: Props) {
  return (
    <Motion of="scale" from={scaleFrom} to={scaleTo} duration={duration / 2} repeats style={styles.content}>
      {children}
    </Motion>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
});
