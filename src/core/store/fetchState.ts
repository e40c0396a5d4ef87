/** What an asynchronous action's workflow calls when its request has ended. */
export type Resolve<Result = unknown, Data = unknown> = (result: Result, data?: Data) => void;
/** Screens read what it is given with `readRefusal`. */
export type Reject = (error?: unknown) => void;

/** The payload of a success action of the endpoint workflow. */
export type FetchResult<Data> = { data: Data; etag?: string | null; isChanged?: boolean };

export type FetchState<Data = unknown> = {
  data: Data;
  inProgress: boolean;
  error: unknown;
  errorExtraInfo: unknown;
  etag: string | null;
};

type FailurePayload = { error?: unknown; extraInfo?: unknown };

/** The message that an error record carries, else the error itself. */
export function errorText(error: unknown): unknown {
  const message = (error as { message?: unknown } | null | undefined)?.message;
  return message || error;
}

/** Nothing has been fetched yet. */
export const unfetched = <Data>(data: Data): FetchState<Data> => ({
  data,
  inProgress: false,
  error: '',
  errorExtraInfo: {},
  etag: null,
});

export function fetchStart<State extends Omit<FetchState, 'data' | 'etag'>>(state: State): void {
  state.inProgress = true;
  state.error = '';
  state.errorExtraInfo = {};
}

export function fetchSuccess<State extends FetchState>(
  state: State,
  { data }: { data?: FetchResult<State['data']> },
): void {
  state.inProgress = false;
  if (data?.isChanged) {
    state.etag = data.etag ?? null;
    state.data = data.data;
  }
}

export function fetchFail<State extends Omit<FetchState, 'data' | 'etag'>>(state: State, action: FailurePayload): void {
  state.inProgress = false;
  state.error = action.error;
  if (action.extraInfo) state.errorExtraInfo = action.extraInfo;
}

export function fetchError<State extends Omit<FetchState, 'data'>>(state: State, { error }: FailurePayload): void {
  state.inProgress = false;
  state.etag = null;
  state.error = errorText(error);
}

/** For a request whose answer isn't kept. */
export function fetchDone<State extends { inProgress: boolean }>(state: State): void {
  state.inProgress = false;
}

/** Empties a list, so that the next fetch brings all of it. */
export function cleanList<State extends FetchState<unknown[]>>(state: State): void {
  state.inProgress = false;
  state.etag = null;
  state.data = [];
}

export function clearFetchError<State extends FetchState>(state: State): void {
  state.error = '';
  state.errorExtraInfo = {};
}

/** The usual steps for `onRequest`. */
export const fetchSteps = { start: fetchStart, success: fetchSuccess, fail: fetchFail, error: fetchError };

/** For one of several requests: `field` takes its data, and `flag` tells that it is on its way. The error is of any. */
export function fetchInto<State extends { error?: unknown }, Field extends keyof State, Flag extends keyof State>(
  field: Field,
  flag: Flag,
) {
  const setFlag = (state: State, isOn: boolean) => void (state[flag] = isOn as State[Flag]);
  function fail(state: State, { error }: FailurePayload) {
    state.error = error;
    setFlag(state, false);
  }
  return {
    start: (state: State) => setFlag(state, true),
    success(state: State, { data }: { data: State[Field] }) {
      state[field] = data;
      setFlag(state, false);
    },
    fail,
    error: fail,
  };
}
