import type { Action, Reducer } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { AppActions } from '../app/appSlice';
import { ISActions } from '../infiniteScroll/infiniteScrollSlice';
import { UserActions } from '../user/userSlice';
import { isRequest } from './actionSet';

/**
 * How a fetch stands for a screen that shows its answer. Ready, it stays so: what is there is kept when a refresh runs or
 * fails.
 */
export type Phase = 'awaited' | 'ready' | 'failed';

type Fetch = {
  /** An answer has come. */
  isThere: boolean;
  /** `due`: whoever shows it is to ask again. */
  last: 'asked' | 'answered' | 'failed' | 'due';
  /** The user has not asked for this repeat, and hears of no failure. */
  isSilent?: boolean;
  /** What `isSilent` becomes with the next request. */
  isNextSilent?: boolean;
};

/** By the request's type, with the key of a feed. What isn't there has not been asked for. */
export type PhasesState = { [request: string]: Fetch | undefined };

/** They bring the same as another request, without a loader. */
const REFRESHES: Record<string, string | undefined> = {
  'Balance/REFRESH': 'Balance/GET_BALANCE',
  'BankAccounts/REFRESH': 'BankAccounts/GET_ACCOUNTS',
  'Scanner2/REFRESH_RECYCLING_BAG': 'Scanner2/GET_RECYCLING_BAG',
  'infiniteScroll/REFRESH_IS': 'infiniteScroll/GET_IS_DATA',
};

const OUTCOME = /^(.+)_(?:SUCCESS|(FAIL|ERROR))$/;

type Step = { request: string; last: 'asked' | 'answered' | 'failed' };

/** Types are few, and actions many. */
const known = new Map<string, Step>();

function readType(type: string): Step {
  const [, asked = type, failure] = OUTCOME.exec(type) ?? [];
  const last = asked === type ? 'asked' : failure ? 'failed' : 'answered';
  const step: Step = { request: REFRESHES[asked] ?? asked, last };
  known.set(type, step);
  return step;
}

/** As the slice names it. */
export const fetchNameOf = (request: string, key?: string) => (key ? `${request}:${key}` : request);

const initialState: PhasesState = {};

const makeDue = (state: PhasesState, isOver: (fetch: Fetch, name: string) => boolean): PhasesState =>
  Object.fromEntries(
    Object.entries(state).map(([name, fetch]) => [
      name,
      fetch && isOver(fetch, name) ? { ...fetch, last: 'due' } : fetch,
    ]),
  );

/** The one answer to "how does this fetch stand?", read off the actions that every request has. */
export const phasesReducer: Reducer<PhasesState> = (state = initialState, action) => {
  const { type, key } = action as Action<string> & { key?: string };
  if (type === UserActions.logout.type) return initialState;
  if (type === ISActions.cleanIs.type) return { ...state, [fetchNameOf(ISActions.getIsData.type, key)]: undefined };
  if (type === AppActions.setIsOnline.type) return makeDue(state, ({ last }) => last === 'failed');
  if (type === AppActions.dataHaveAged.type) {
    const { requests } = action as ReturnType<typeof AppActions.dataHaveAged>;
    return makeDue(state, ({ last }, name) => last !== 'asked' && (requests?.includes(name) ?? true));
  }
  if (type === AppActions.silenceNextFailure.type) {
    const { request } = action as ReturnType<typeof AppActions.silenceNextFailure>;
    const fetch = state[request];
    if (!fetch) return state;
    const isAwaitedByUser = fetch.last === 'asked' && !fetch.isSilent;
    return { ...state, [request]: { ...fetch, isNextSilent: !isAwaitedByUser } };
  }
  const { request, last } = known.get(type) ?? readType(type);
  if (!isRequest(request)) return state;
  const name = fetchNameOf(request, typeof key === 'string' ? key : undefined);
  const before = state[name];
  const isThere = before?.isThere || last === 'answered';
  if (last === 'asked') return { ...state, [name]: { isThere, last, isSilent: before?.isNextSilent } };
  if (before?.last === last && before.isThere === isThere) return state;
  return { ...state, [name]: { isThere, last } };
};

type Request = { type: string };

const selectFetch =
  ({ type }: Request, key?: string) =>
  ({ phases }: RootState): Fetch =>
    phases[fetchNameOf(type, key)] ?? { isThere: false, last: 'due' };

/** `key` names one of the feeds that share a request. */
export const selectPhase =
  (...request: Parameters<typeof selectFetch>) =>
  (state: RootState): Phase => {
    const { isThere, last } = selectFetch(...request)(state);
    if (isThere) return 'ready';
    return last === 'failed' ? 'failed' : 'awaited';
  };

/** What has last become of it; "due" also if nobody has asked for it yet. */
export const selectRequestStatus =
  (...request: Parameters<typeof selectFetch>) =>
  (state: RootState) =>
    selectFetch(...request)(state).last;

/** By the action that tells of the failure. */
export const selectIsFailureSilent =
  ({ type, key }: Request & { key?: string }) =>
  (state: RootState) =>
    Boolean(selectFetch({ type: (known.get(type) ?? readType(type)).request }, key)(state).isSilent);

/** Then it has to be kept true. */
export const selectHasBeenAsked =
  ({ type }: Request) =>
  ({ phases }: RootState) =>
    Boolean(phases[type]);
