import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { until } from '#test/until';
import { getProfile } from '../rest/endpoints';
import { accessToken } from './accessToken';
import { tokenWatchers } from './tokenWorkflows';

const PAGE = '<html><body>Blocked by your administrator</body></html>';
const REFUSAL = '{"success":false,"error_code":"token_expired"}';

const { actions, record, timesOf } = recordActions();
const answers = jest.spyOn(globalThis, 'fetch');

function startApp() {
  actions.length = 0;
  answers.mockClear();
  const app = makeStore({ watchers: tokenWatchers(), middleware: record });
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  accessToken.value = 'old';
  return app;
}

const answer = (text: string, options: ResponseInit) =>
  answers.mockImplementation(async () => new Response(text, options));

/** The app also asks where the phone is, when it first sends something. */
function lastRenewalKey() {
  const renewal = answers.mock.calls.findLast(([address]) => String(address).endsWith('/tokens/renew'));
  return new Headers(renewal?.[1]?.headers).get('Idempotency-Key');
}

test.each([
  ['JSON', 401, REFUSAL, true],
  ['JSON', 400, REFUSAL, true],
  ['a JSON text', 401, '"token expired"', true],
  ['a plain text', 401, 'Unauthorized', true],
  ['nothing', 401, '', true],
  ['a page', 401, PAGE, false],
  ['a page', 400, PAGE, false],
])('a renewal that is refused with %s and status %i ends the session: %s', async (_what, status, text, isOver) => {
  const { dispatch, getState, end } = startApp();
  answer(text, { status });
  dispatch(TokenActions.renewToken());
  await until(() => timesOf(isOver ? UserActions.logout : TokenActions.renewTokenError));
  expect(getState().app.showTokenExpiredPopup).toBe(isOver);
  expect(accessToken.value).toBe(isOver ? '' : 'old');

  if (!isOver) {
    answer('{"success":true}', { status: 200, headers: { authorization: 'new' } });
    dispatch(TokenActions.renewToken());
    await until(() => timesOf(TokenActions.renewTokenSuccess));
    expect(accessToken.value).toBe('new');
  }
  end();
});

test.each([PAGE, 'Unauthorized'])('a call that meets a 401 with “%s” goes out again with a new token', async (text) => {
  const { end, getState } = startApp();
  answer('{"success":true,"result":{}}', { status: 200, headers: { authorization: 'new' } });
  answers.mockImplementationOnce(async () => new Response(text, { status: 401 }));
  await expect(Promise.resolve(getProfile())).resolves.toMatchObject({ status: 200 });
  expect(accessToken.value).toBe('new');
  expect(getState().app.showTokenExpiredPopup).toBe(false);
  end();
});

test.each([
  ['gets lost', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['is a 408', async () => new Response('{"success":false}', { status: 408 })],
])('a renewal whose answer %s comes again under its key, and the next one has another', async (_what, fail) => {
  const { dispatch, end } = startApp();
  const renew = async (outcome: { type: string }, times = 1) => {
    dispatch(TokenActions.renewToken());
    await until(() => timesOf(outcome) === times);
    return lastRenewalKey();
  };
  answers.mockImplementation(fail);
  const lost = await renew(TokenActions.renewTokenError);
  answer('{"success":true}', { status: 200 }); // the old token goes on
  expect(await renew(TokenActions.renewTokenSuccess)).toBe(lost);
  expect([lost, null]).not.toContain(await renew(TokenActions.renewTokenSuccess, 2));
  end();
});

test('whoever still has a token that was renewed elsewhere, even twice, renews it under the same key', async () => {
  const { dispatch, end } = startApp();
  const keys = [];
  for (const [old, renewed] of [
    ['first', 'second'],
    ['second', 'third'],
    ['first', 'second'],
  ] as const) {
    answer('{"success":true}', { status: 200, headers: { authorization: renewed } });
    accessToken.value = old;
    dispatch(TokenActions.renewToken());
    await until(() => timesOf(TokenActions.renewTokenSuccess) > keys.length);
    keys.push(lastRenewalKey());
  }
  expect([keys[2], accessToken.value]).toEqual([keys[0], 'second']);
  expect(keys[1]).not.toBe(keys[0]);
  end();
});
