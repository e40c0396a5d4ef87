import { useSyncExternalStore } from 'react';

/** A value that several parts of the page share. */
export function createValue<Value>(value: Value) {
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const get = () => value;
  return {
    get,
    subscribe,
    set(next: Value) {
      value = next;
      listeners.forEach((listener) => listener());
    },
  };
}

export const useValue = <Value>({ subscribe, get }: ReturnType<typeof createValue<Value>>) =>
  useSyncExternalStore(subscribe, get);
