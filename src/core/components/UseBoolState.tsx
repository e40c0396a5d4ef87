import { useState, type ReactNode } from 'react';

type Props = {
  initialState?: boolean;
  children: (value: boolean, setTrue: () => void, setFalse: () => void) => ReactNode;
};

/** Holds one flag for a piece of a tree that has no component of its own. */
export function UseBoolState({ initialState = false, children }: Props) {
  const [value, setValue] = useState(initialState);
  return children(
    value,
    () => setValue(true),
    () => setValue(false),
  );
}
