import { useState } from 'react';
import { useAfter } from '#/core/time/useAfter';

/** Between one hint's going and the next one's coming, in milliseconds. */
export const STEP_PAUSE = 200;

/** A hint that comes a moment after it is asked for, and goes at once. */
export function useHint() {
  const [stage, setStage] = useState<'hidden' | 'coming' | 'shown'>('hidden');
  useAfter(stage === 'coming', STEP_PAUSE, () => setStage('shown'));
  return {
    isShown: stage === 'shown',
    showSoon: () => setStage((now) => (now === 'hidden' ? 'coming' : now)),
    hide: () => setStage('hidden'),
  };
}
