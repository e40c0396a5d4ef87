import type { Reject, Resolve } from './fetchState';

/** Lets a screen await an asynchronous action. `send` dispatches it with the resolve and reject that it is given. */
export const promisifyAction =
  <Data, Result>(send: (data: Data, resolve: Resolve<Result>, reject: Reject) => unknown) =>
  (data: Data): Promise<Result> =>
    new Promise<Result>((resolve, reject) => {
      send(data, resolve, reject);
    });
