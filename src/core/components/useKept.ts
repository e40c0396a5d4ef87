import { useState } from 'react';

/** The value or, while there is none, the last one that there was. */
export function useKept<Value>(value: Value | undefined): Value | undefined {
  const [kept, setKept] = useState(value);
  if (value !== undefined && value !== kept) setKept(value);
  return value ?? kept;
}

/** The list or, while it is empty, the last one that wasn't. */
export const useKeptList = <Item>(list: Item[]) => useKept(list.length ? list : undefined) ?? list;
