import type { Action } from '@reduxjs/toolkit';
import { reuseUnchanged } from './reuseUnchanged';
import type { SliceReducer } from './sliceReducer';

/** The store's own actions, at which every slice makes its initial state. */
const isForAll = (type: string) => type.startsWith('@@');

/** It often brings what is there already. */
const isAnswer = (type: string) => type.endsWith('_SUCCESS');

/**
 * As `combineReducers`, but an action goes only to the slices that know it, and the state is copied only when one of
 * them has changed. Keys that aren't its own are kept.
 */
export function combineSlices<State extends object>(reducers: { [Key in keyof State]: SliceReducer<State[Key]> }) {
  const slices = (Object.keys(reducers) as (keyof State)[]).map((key) => ({ key, reducer: reducers[key] }));
  const byType = new Map<string, typeof slices>();
  function slicesOf(type: string) {
    let known = byType.get(type);
    if (!known) byType.set(type, (known = slices.filter(({ reducer }) => isForAll(type) || !reducer.ignores?.(type))));
    return known;
  }

  return (given: State | undefined, action: Action): State => {
    const state = given ?? ({} as State);
    let next = state;
    for (const { key, reducer } of given ? slicesOf(action.type) : slices) {
      const before = state[key];
      const after = reducer(before, action);
      if (after === before) continue;
      if (next === state) next = { ...state };
      next[key] = isAnswer(action.type) ? reuseUnchanged(before, after) : after;
    }
    return next;
  };
}
