import { useDeferredValue, type PropsWithChildren } from 'react';

/** What a long screen shows only after scrolling is drawn once its upper part is there. */
export function BelowTheFold({ children }: PropsWithChildren) {
  return useDeferredValue(true, false) && children;
}
