import LottieView from 'lottie-react-native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePrefersReducedMotion } from '../motion';
import type { VectorAnimationProps } from './types';

export function VectorAnimation({ source, size, fit = 'contain', isPlaying = true, style }: VectorAnimationProps) {
  const player = useRef<LottieView>(null);
  const moves = !usePrefersReducedMotion() && isPlaying;
  const [autoPlay] = useState(moves);
  const moved = useRef(moves);

  useEffect(() => {
    if (moves !== moved.current) player.current?.[moves ? 'resume' : 'pause']();
    moved.current = moves;
  }, [moves]);

  return (
    <View aria-hidden pointerEvents="none" style={[{ width: size, height: size }, style]}>
      <LottieView ref={player} source={source} loop autoPlay={autoPlay} resizeMode={fit} style={styles.player} />
    </View>
  );
}

const styles = StyleSheet.create({
  player: { flex: 1 },
});
