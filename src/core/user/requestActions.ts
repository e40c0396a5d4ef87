import type { Reject, Resolve } from '../store/fetchState';

type RequestDefinitions<Name extends string, Data, Result> = Record<
  Name,
  (
    data: Data,
    resolve?: Resolve,
    reject?: Reject,
  ) => {
    data: Data;
    resolve?: Resolve;
    reject?: Reject;
  }
> &
  Record<`${Name}Success`, (data: Result) => { data: Result }> &
  Record<`${Name}Fail` | `${Name}Error`, (error?: unknown) => { error?: unknown }>;

/**
 * The four actions of one request to the server: the request and its success, fail and error.
 * `...request('updateEmail')<{ email: string }, FetchResult<User>>()` names what it sends and what its success brings.
 */
export const request =
  <const Name extends string>(name: Name) =>
  <Data = void, Result = void>() =>
    ({
      [name]: (data: unknown, resolve?: Resolve, reject?: Reject) => ({ data, resolve, reject }),
      [`${name}Success`]: (data: unknown) => ({ data }),
      [`${name}Fail`]: (error?: unknown) => ({ error }),
      [`${name}Error`]: (error?: unknown) => ({ error }),
    }) as RequestDefinitions<Name, Data, Result>;
