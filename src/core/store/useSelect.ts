import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/app/reducers';

/** Reads the store through a selector factory, `useSelect(selectId)`. `props` go to selectors that take them. */
export function useSelect<Value>(factory: () => (state: RootState) => Value): Value;
export function useSelect<Value, Props>(factory: () => (state: RootState, props: Props) => Value, props: Props): Value;
export function useSelect<Value, Props>(
  factory: () => (state: RootState, props: Props) => Value,
  props?: Props,
): Value {
  const [selector] = useState(factory);
  return useSelector((state: RootState) => selector(state, props as Props));
}
