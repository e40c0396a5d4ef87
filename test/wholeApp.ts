import type { Action, Middleware } from '@reduxjs/toolkit';
import { NO_PREFERENCES } from '#/api/records/user';
import { readRefusal } from '#/api/rest/readRefusal';
import { watchers } from '#/app/watchers';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { LOCAL_SERVER } from '#/core/config/settings';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { promisifyAction } from '#/core/store/promisifyAction';
import type { ChangeMark } from '#/core/store/requestActions';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { imageTools } from '#/platform/imageTools';
import { simulateLocation } from '#/platform/location/index.web';
import { simulatePermission } from '#/platform/permissions/index.web';
import { issueToken } from '#sandbox/auth';
import type { User } from '#sandbox/seed/users';
import { startSandbox } from '#sandbox/server';
import { makeStore } from './makeStore';
import { until } from './until';

/**
 * A press, and what its user is told: "done", "unknown" when it may have gone through, "no connection" by the popup, or
 * the text of a refusal.
 */
export type Press = () => Promise<string>;

/** In the middle of the sandbox's first town. */
export const HOME_POSITION = { latitude: 59.33329, longitude: 18.06873 };
export const PHOTO = '/9j/4AAQSkZJRg==';

/** All of the app's workflows on a store without screens, beside a sandbox of their own. */
export async function startWholeApp() {
  const sandbox = await startSandbox();
  /** How the way to the service behaves. */
  const network = {
    /** As an HTTP client does by itself when a connection dies before the first byte of the answer. */
    sendsAgain: false,
    /** As before a service that knows nothing of keys. */
    losesKeys: false,
  };
  let onTheirWay = 0;
  const { fetch } = globalThis;
  globalThis.fetch = async (address, { headers, ...options } = {}) => {
    const sent = new Headers(headers);
    if (network.losesKeys) sent.delete('idempotency-key');
    const send = () =>
      fetch(String(address).replace(`${LOCAL_SERVER}/`, `${sandbox.url}/`), { ...options, headers: sent });
    const isStream = String(address).includes('UpdatesStream');
    if (!isStream) onTheirWay++;
    return send()
      .catch((failure: unknown) => {
        if (!network.sendsAgain || options.signal?.aborted) throw failure;
        network.sendsAgain = false;
        return send();
      })
      .finally(() => void (isStream || onTheirWay--));
  };

  /** Nothing is on its way, and no answer sets off anything more. */
  async function untilSettled() {
    for (let quiet = 0; quiet < 5; quiet = onTheirWay ? 0 : quiet + 1) {
      await new Promise((resolve) => setTimeout(resolve, 10));
    }
  }
  jest.spyOn(imageTools, 'toBase64').mockResolvedValue(PHOTO);
  simulatePermission('location', 'granted');
  simulateLocation(HOME_POSITION);

  const seen = new Set<(action: Action) => void>();
  const watch: Middleware = () => (next) => (action) => {
    const result = next(action);
    for (const look of seen) look(action as Action);
    return result;
  };
  const store = makeStore({ watchers, middleware: watch });
  await until(() => store.getState().app.isOnline);

  const told = (rejection: unknown) => {
    const { isCancelled, isUnconfirmed, message } = readRefusal(rejection);
    if (isCancelled) return 'cancelled';
    if (isUnconfirmed) return 'unknown';
    return selectShowCheckNetworkPopup()(store.getState()) ? 'no connection' : message;
  };

  /** For a change that tells its caller how it has ended. */
  const ask =
    <Data, Result>(
      creator: (data: Data, resolve: Resolve<Result>, reject: Reject) => Action & ChangeMark,
      data: Data,
    ): Press =>
    () =>
      promisifyAction<Data, Result>((...request) => store.dispatch<Action>(creator(...request)))(data).then(
        () => 'done',
        told,
      );

  /** For an action without a caller: one of the other two tells its end. */
  const send =
    (action: Action, success: { type: string }, error: { type: string }): Press =>
    () =>
      new Promise((resolve) => {
        const look = ({ type, error: failure }: Action & { error?: unknown }) => {
          if (type !== success.type && type !== error.type) return;
          seen.delete(look);
          resolve(type === success.type ? 'done' : told(failure));
        };
        seen.add(look);
        store.dispatch(action);
      });

  return {
    sandbox,
    network,
    store,
    untilSettled,
    ask,
    send,
    signIn(user: User) {
      store.dispatch(TokenActions.setAuthToken({ accessToken: issueToken(sandbox.state, user) }));
      const { id, email, phone } = user;
      store.dispatch(UserActions.loginSuccess({ id, email, phone, preferences: NO_PREFERENCES }));
    },
    signOut: () => void store.dispatch(UserActions.logout()),
  };
}

export type WholeApp = Awaited<ReturnType<typeof startWholeApp>>;
