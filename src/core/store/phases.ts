import type { Action, Reducer } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { ISActions } from '../infiniteScroll/infiniteScrollSlice';
import { UserActions } from '../user/userSlice';

/**
 * How a fetch stands for a screen that shows its answer. Ready, it stays so: what is there is kept when a refresh runs or
 * fails.
 */
export type Phase = 'awaited' | 'ready' | 'failed';

/** By the request's type, with the key of a feed. What isn't there is awaited. */
export type PhasesState = { [request: string]: Phase | undefined };

const OUTCOME = /^(.+)_(?:SUCCESS|(FAIL|ERROR))$/;

type Outcome = { request: string; phase: Phase };

/** Types are few, and actions many. */
const known = new Map<string, Outcome>();

function readType(type: string): Outcome {
  const [, request = type, failure] = OUTCOME.exec(type) ?? [];
  const outcome: Outcome = { request, phase: request === type ? 'awaited' : failure ? 'failed' : 'ready' };
  known.set(type, outcome);
  return outcome;
}

const nameOf = (request: string, key?: string) => (key ? `${request}:${key}` : request);

const initialState: PhasesState = {};

/** The one answer to "how does this fetch stand?", read off the actions that every request has. */
export const phasesReducer: Reducer<PhasesState> = (state = initialState, action) => {
  const { type, key } = action as Action<string> & { key?: string };
  if (type === UserActions.logout.type) return initialState;
  if (type === ISActions.cleanIs.type) return { ...state, [nameOf(ISActions.getIsData.type, key)]: undefined };
  const { request, phase } = known.get(type) ?? readType(type);
  const name = nameOf(request, typeof key === 'string' ? key : undefined);
  const before = state[name];
  // Requests are known by their outcomes: an action without any changes nothing.
  if (before === phase || before === 'ready' || (!before && phase === 'awaited')) return state;
  return { ...state, [name]: phase };
};

/** `key` names one of the feeds that share a request. */
export const selectPhase =
  ({ type }: { type: string }, key?: string) =>
  (state: RootState): Phase =>
    state.phases[nameOf(type, key)] ?? 'awaited';
