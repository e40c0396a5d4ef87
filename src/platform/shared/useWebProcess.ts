import { useState } from 'react';
import { waitForForeground } from './waitForForeground';

/**
 * While another app is in front, the system may end the process of a web view, and what that leaves is blank for good.
 * With the key, another one takes its place.
 */
export function useWebProcess(onRestart?: () => void) {
  const [key, setKey] = useState(1);
  function restart() {
    onRestart?.();
    setKey((last) => last + 1);
  }
  const replace = () => void waitForForeground().then(restart);
  return { key, restart, ends: { onRenderProcessGone: replace, onContentProcessDidTerminate: replace } };
}
