import type { Action, Reducer } from '@reduxjs/toolkit';

/** As `combineReducers`, but it copies the state only when a slice has changed, and keeps keys that aren't its own. */
export function combineSlices<State extends object>(reducers: { [Key in keyof State]: Reducer<State[Key]> }) {
  const slices = (Object.keys(reducers) as (keyof State)[]).map((key) => ({ key, reducer: reducers[key] }));
  return (state = {} as State, action: Action): State => {
    let next = state;
    for (const { key, reducer } of slices) {
      const before = state[key];
      const after = reducer(before, action);
      if (after === before) continue;
      if (next === state) next = { ...state };
      next[key] = after;
    }
    return next;
  };
}
