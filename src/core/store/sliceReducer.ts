import { produce } from 'immer';
import type { Reducer } from '@reduxjs/toolkit';

export type Step<State, Action = { type: string }> = (state: State, action: Action) => State | void;

/** Reducer steps by action type. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each step knows the action that its own type names
export type Steps<State> = Record<string, Step<State, any>>;

type AnyCreator = ((...args: never[]) => { type: string }) & { type: string };

/** Binds one step to the actions of one or several creators, of this slice or another. */
export function on<State, Action extends AnyCreator>(
  creators: Action | Action[],
  step: Step<State, ReturnType<Action>>,
): Steps<State> {
  return Object.fromEntries([creators].flat().map(({ type }) => [type, step]));
}

/** Builds a slice's reducer. A later step for the same type replaces an earlier one. */
export function sliceReducer<State>(initialState: State, ...tables: Steps<NoInfer<State>>[]): Reducer<State> {
  const steps = new Map(tables.flatMap((table) => Object.entries(table)));
  return (state = initialState, action) => {
    const step = steps.get(action.type);
    return step ? (produce(state, (draft) => step(draft as State, action) as never) as State) : state;
  };
}
