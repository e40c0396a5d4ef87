import type { DotLottie } from '@lottiefiles/dotlottie-web';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { usePrefersReducedMotion } from '../motion';
import type { VectorAnimationProps } from './types';

const loadPlayer = () => import('./createPlayer.web');

const FILLING = { width: '100%', height: '100%' };

/** The player is large, and loads with the first animation. Until then, and without it, the view stays empty. */
export function VectorAnimation({ source, size, fit = 'contain', isPlaying = true, style }: VectorAnimationProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [player, setPlayer] = useState<DotLottie>();
  const moves = !usePrefersReducedMotion() && isPlaying;

  useEffect(() => {
    const target = canvas.current;
    if (!target) return;
    const shown = new AbortController();
    loadPlayer()
      .then(({ createPlayer }) => createPlayer(target, source, fit, shown.signal))
      .then(setPlayer, () => {});
    return () => shown.abort();
  }, [source, fit]);

  useEffect(() => void (moves ? player?.play() : player?.pause()), [player, moves]);

  return (
    <View aria-hidden pointerEvents="none" style={[{ width: size, height: size }, style]}>
      <canvas ref={canvas} style={FILLING} />
    </View>
  );
}
