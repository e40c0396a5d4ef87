import { useState } from 'react';

/** The value, or the last one that there was: a sheet goes on showing it while it leaves. */
export function useLastGiven<Value>(value: Value | null | undefined): Value | undefined {
  const [last, setLast] = useState(value ?? undefined);
  if (value && value !== last) setLast(value);
  return value || last;
}
