import { useEffect, useEffectEvent, useState } from 'react';
import { lastPressAt } from '../button/usePress';

/** A finger on its way would meet something else if the rows moved at once. */
const PAUSE = 1000;

/**
 * Rows hold still: gives them as they lay until a second after the last press and the last change. `mayBePressed` tells
 * whether a finger may be on its way to them; if not, they change at once. `latest` stays the same object while nothing
 * changes.
 */
export function useDeferredWhilePressing<Value>(latest: Value, mayBePressed: (shown: Value) => boolean): Value {
  const [shown, setShown] = useState(latest);
  const isHeld = shown !== latest && mayBePressed(shown);
  if (shown !== latest && !isHeld) setShown(latest);

  const settle = useEffectEvent(() => setShown(latest));
  useEffect(() => {
    if (!isHeld) return;
    let timer = setTimeout(follow, PAUSE);
    function follow() {
      const pause = Date.now() - lastPressAt();
      if (pause >= 0 && pause < PAUSE) timer = setTimeout(follow, PAUSE - pause);
      else settle();
    }
    return () => clearTimeout(timer);
  }, [isHeld, latest]);

  return isHeld ? shown : latest;
}
