import { useEffect, useState } from 'react';
import { CONFIRM_SCAN_TIMEOUT } from '#/core/limits';

const CHECK_EVERY = 2000;

/** Whether the control has taken too long. It goes by the clock, since a sleeping phone holds its timers back. */
export function useIsSessionOver(): boolean {
  const [end] = useState(() => Date.now() + CONFIRM_SCAN_TIMEOUT);
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setInterval(() => setIsOver(Date.now() >= end), CHECK_EVERY);
    return () => clearInterval(timer);
  }, [end]);
  return isOver;
}
