import { useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { useOnMount } from '#/core/components/useOnMount';

/** Fetches when the screen opens, and tells how that went. */
export function useFirstLoad(request: () => Promise<unknown>) {
  const [phase, setPhase] = useState<'loading' | 'loaded' | 'failed'>('loading');

  function load() {
    setPhase('loading');
    request().then(
      () => setPhase('loaded'),
      (refusal: unknown) => setPhase(readRefusal(refusal).isCancelled ? 'loaded' : 'failed'),
    );
  }
  useOnMount(load);
  return { phase, load };
}
