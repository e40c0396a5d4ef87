import { createContext, use, useLayoutEffect, type Dispatch, type SetStateAction } from 'react';

/** Names the sheet or the dialog around. */
export const SetDialogName = createContext<Dispatch<SetStateAction<string | undefined>>>(() => undefined);

/** Stands beside each heading: the first one in a sheet is its name. */
export function DialogName({ words }: { words: string }) {
  const setName = use(SetDialogName);
  useLayoutEffect(() => {
    setName((name) => name || words);
    return () => setName((name) => (name === words ? undefined : name));
  }, [setName, words]);
  return null;
}
