import { useEffect, useState } from 'react';

const MEMORY = 2000;

/** Whether something was seen within the last two seconds, and the function that notes a sight of it. */
export function useSighting(): [isInView: boolean, note: () => void] {
  const [lastSeen, setLastSeen] = useState<number | null>(null);
  useEffect(() => {
    if (lastSeen === null) return;
    const timer = setTimeout(setLastSeen, MEMORY, null);
    return () => clearTimeout(timer);
  }, [lastSeen]);
  return [lastSeen !== null, () => setLastSeen(performance.now())];
}
