import type { FetchResult, Reject, Resolve } from './fetchState';

/** Data that may be undefined may also be left out. */
type Payload<Data> = undefined extends Data ? [data?: Data] : [data: Data];

/** What the caller is told: the data themselves, without the etag that the slice is given with them. */
type ResolvedData<Result> = Result extends FetchResult<infer Data> ? Data : Result;

type OutcomeDefinitions<Name extends string, Result> = Record<
  `${Name}Success`,
  (...payload: Payload<Result>) => { data: Result }
> &
  Record<`${Name}Fail` | `${Name}Error`, (error?: unknown) => { error: unknown }>;

type RequestCreator<Data, Result> = (...args: [...Payload<Data>, resolve?: Resolve<Result>, reject?: Reject]) => {
  data: Data;
  resolve?: Resolve<Result>;
  reject?: Reject;
};

type RequestDefinitions<Name extends string, Data, Result> = Record<Name, RequestCreator<Data, ResolvedData<Result>>> &
  OutcomeDefinitions<Name, Result>;

/** The three actions that report how something ended; the type argument is what a success brings. */
export const outcomes =
  <const Name extends string>(name: Name) =>
  <Result = unknown>() =>
    ({
      [`${name}Success`]: (data: Result) => ({ data }),
      [`${name}Fail`]: (error?: unknown) => ({ error }),
      [`${name}Error`]: (error?: unknown) => ({ error }),
    }) as unknown as OutcomeDefinitions<Name, Result>;

/** An action whose caller alone is told how it ends. */
export const requestAction = <Data, Result = unknown>() =>
  ((data: Data, resolve?: Resolve, reject?: Reject) => ({ data, resolve, reject })) as unknown as RequestCreator<
    Data,
    Result
  >;

/** A request and its outcomes; the type arguments are what it sends and what a success brings. */
export const request =
  <const Name extends string>(name: Name) =>
  <Data, Result = unknown>() =>
    ({ [name]: requestAction<Data>(), ...outcomes(name)<Result>() }) as unknown as RequestDefinitions<
      Name,
      Data,
      Result
    >;

/** The requests of an action set: what has all three outcomes. */
export type RequestName<Actions> = {
  [Name in keyof Actions & string]: `${Name}${'Success' | 'Fail' | 'Error'}` extends keyof Actions ? Name : never;
}[keyof Actions & string];

/** The actions that report how a request of an action set has ended. */
export const outcomesOf = <Actions, const Name extends RequestName<Actions>>(actions: Actions, name: Name) =>
  ({
    success: actions[`${name}Success` as keyof Actions],
    fail: actions[`${name}Fail` as keyof Actions],
    error: actions[`${name}Error` as keyof Actions],
  }) as {
    success: Actions[`${Name}Success` & keyof Actions];
    fail: Actions[`${Name}Fail` & keyof Actions];
    error: Actions[`${Name}Error` & keyof Actions];
  };

declare const CHANGE: unique symbol;

/** Marks the action of a request that changes something at the service. The mark is for the type check alone. */
export type ChangeMark = { readonly [CHANGE]: true };

declare module 'redux' {
  /** `dispatch` takes no change: a screen sends it with `useRequest`, which tells its user how it ends. */
  interface UnknownAction {
    readonly [CHANGE]?: never;
  }
}

/** Marks the action of a request that the endpoint table has the service do once only. */
export type DoneOnce = { isDoneOnce: true };

type MarkedDefinitions<Name extends string, Data, Result, Mark> = OutcomeDefinitions<Name, Result> &
  Record<
    Name,
    (
      ...args: Parameters<RequestCreator<Data, ResolvedData<Result>>>
    ) => ReturnType<RequestCreator<Data, ResolvedData<Result>>> & Mark
  >;

/** As `request`, for what changes something at the service. */
export const change =
  <const Name extends string>(name: Name) =>
  <Data, Result = unknown>() =>
    request(name)<Data, Result>() as unknown as MarkedDefinitions<Name, Data, Result, ChangeMark>;

/** The same for a creator that is written by hand. */
export const asChange = <Given extends unknown[], Sent extends object>(creator: (...given: Given) => Sent) =>
  creator as (...given: Given) => Sent & ChangeMark;

/** The action of a change alone: its outcomes are none, or others than its caller is told. */
export const changeAction = <Data, Result = unknown>() => asChange(requestAction<Data, Result>());

/** As `change`, for an endpoint with `once`: a screen that sends it says what a user reads who has left. */
export const requestOnce =
  <const Name extends string>(name: Name) =>
  <Data, Result = unknown>() =>
    ({
      [name]: (data: Data, resolve?: Resolve, reject?: Reject) => ({ data, resolve, reject, isDoneOnce: true }),
      ...outcomes(name)<Result>(),
    }) as unknown as MarkedDefinitions<Name, Data, Result, ChangeMark & DoneOnce>;

/** What the service adds to a refusal, for the user to read. */
export type ExtraInfo = { title?: string; text?: string };

/** Takes the place of a request's fail action where the slice keeps the extra information. */
export const failWithInfo = (error?: unknown, _code?: string, extraInfo?: ExtraInfo) => ({ error, extraInfo });
