import { produce, setAutoFreeze } from 'immer';
import type { Reducer } from '@reduxjs/toolkit';
import type { RequestName } from './requestActions';

// A frozen state tells a developer of mistakes. Users would only wait for it, with every long list.
setAutoFreeze(process.env.NODE_ENV !== 'production');

export type CaseReducer<State, Action = { type: string }> = (state: State, action: Action) => State | void;

/** Reducer steps by action type. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each step knows the action that its own type names
export type CaseReducers<State> = Record<string, CaseReducer<State, any>>;

type AnyCreator = ((...args: never[]) => { type: string }) & { type: string };

/** Binds one step to the actions of one or several creators, of this slice or another. */
export function on<State, Action extends AnyCreator>(
  creators: Action | Action[],
  step: CaseReducer<State, ReturnType<Action>>,
): CaseReducers<State> {
  return Object.fromEntries([creators].flat().map(({ type }) => [type, step]));
}

/** The step that puts an action's `value` into one field. */
export const setField =
  <State, Field extends keyof State>(field: Field): CaseReducer<State, { value: State[Field] }> =>
  (state, { value }) => {
    state[field] = value;
  };

/** The same for its `data`. */
export const setFieldToData =
  <State, Field extends keyof State>(field: Field): CaseReducer<State, { data: State[Field] }> =>
  (state, { data }) => {
    state[field] = data;
  };

/** The step that gives some fields these values. */
export const setFields =
  <State>(values: NoInfer<Partial<State>>): CaseReducer<State> =>
  (state) => {
    Object.assign(state as object, values);
  };

const ENDINGS = { start: '', success: 'Success', fail: 'Fail', error: 'Error' } as const;

type ActionNamed<Actions, Name> = Actions[Name & keyof Actions] extends (...args: never[]) => infer Action
  ? Action
  : never;

type RequestSteps<State, Actions, Name extends string> = {
  [Stage in keyof typeof ENDINGS]?: CaseReducer<State, ActionNamed<Actions, `${Name}${(typeof ENDINGS)[Stage]}`>>;
};

/** Binds steps to the start and the outcomes of one or several requests. */
export function onRequest<State, Actions extends Record<string, AnyCreator>, Name extends RequestName<Actions>>(
  actions: Actions,
  names: Name | Name[],
  steps: NoInfer<RequestSteps<State, Actions, Name>>,
): CaseReducers<State> {
  const stages = Object.entries(steps) as [keyof typeof ENDINGS, CaseReducer<State>][];
  return Object.fromEntries(
    [names].flat().flatMap((name) => stages.map(([stage, step]) => [actions[name + ENDINGS[stage]]!.type, step])),
  );
}

/** A reducer that can tell which actions pass it by. */
export type SliceReducer<State> = Reducer<State> & { ignores?: (type: string) => boolean };

/** Builds a slice's reducer. A later step for the same type replaces an earlier one. */
export function sliceReducer<State>(
  initialState: State,
  ...tables: CaseReducers<NoInfer<State>>[]
): SliceReducer<State> {
  const steps = new Map(tables.flatMap((table) => Object.entries(table)));
  const reducer: Reducer<State> = (state = initialState, action) => {
    const step = steps.get(action.type);
    return step ? (produce(state, (draft) => step(draft as State, action) as never) as State) : state;
  };
  return Object.assign(reducer, { ignores: (type: string) => !steps.has(type) });
}
