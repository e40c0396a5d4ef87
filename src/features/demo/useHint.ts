import { useState } from 'react';
import { useAfter } from '#/core/time/useAfter';

/** Between one hint's going and the next one's coming, in milliseconds. */
export const STEP_PAUSE = 200;

/** A hint that comes a moment after it is asked for, and goes at once. What the user has read doesn't come again. */
export function useHint() {
  const [stage, setStage] = useState<'ahead' | 'coming' | 'shown' | 'read'>('ahead');
  useAfter(stage === 'coming', STEP_PAUSE, () => setStage('shown'));
  return {
    isShown: stage === 'shown',
    showSoon: () => setStage((now) => (now === 'ahead' ? 'coming' : now)),
    hide: () => setStage('read'),
  };
}
