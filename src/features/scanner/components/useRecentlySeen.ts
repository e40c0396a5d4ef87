import { useEffect, useRef, useState } from 'react';

const MEMORY = 2000;

/** Whether something was seen within the last two seconds, and the function that notes a sight of it. */
export function useRecentlySeen(): [isInView: boolean, note: () => void] {
  const [isInView, setIsInView] = useState(false);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(end.current), []);
  function note() {
    clearTimeout(end.current);
    end.current = setTimeout(setIsInView, MEMORY, false);
    setIsInView(true);
  }
  return [isInView, note];
}
