import type { Action } from '@reduxjs/toolkit';
import { lostAnswerWatchers } from '#/api/lostAnswers/outcome/lostAnswerWatchers';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { AppActions } from '#/core/app/appSlice';
import { selectHasPhoneCode } from '#/core/user/phoneSelectors';
import { getInitialState, type UserState } from '#/core/user/UserState';
import { nexmoConcurrentRequestNotice, UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { issueToken } from '#sandbox/auth';
import type { Disturbance } from '#sandbox/disturbances';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { phoneVerificationWatchers } from './phoneVerificationWorkflows';

const NUMBER = '+46701234567';

const sandbox = serveSandbox();
let requests: string[];

const { fetch } = globalThis;
globalThis.fetch = (address, options) => {
  requests.push(`${options?.method?.toUpperCase()} ${String(address).split('/api')[1]}`);
  return fetch(address, options);
};

function startApp(user: Partial<UserState> = { id: friendUser.id }) {
  const store = makeStore({
    watchers: [...phoneVerificationWatchers(), ...lostAnswerWatchers()],
    preloadedState: { user: { ...getInitialState(), ...user } },
  });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  return {
    store,
    user: () => store.getState().user,
    request: (phone: string) =>
      new Promise((...ends) => store.dispatch<Action>(UserActions.requestCode({ phone }, ...ends))),
    check: (code: string) =>
      new Promise((...ends) => store.dispatch<Action>(UserActions.verifyPhone({ code }, ...ends))),
  };
}

const lastCode = () => sandbox.state.messages.at(-1)!.code;
const saying = (_error: string) => ({ errors: { _error } });

beforeEach(() => {
  requests = [];
  updateAPIHeaders({ authorization: issueToken(sandbox.state, friendUser) });
});

test('a new number is stored, a resend only asks for a code, and the last code verifies it', async () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent');
  const { request, check, user } = startApp();
  await request(NUMBER);
  expect(user()).toMatchObject({ phone: NUMBER, phoneVerified: false });
  await request(NUMBER);
  expect(requests).toEqual(['POST /users/phone', 'GET /users/phone/verify']);

  await check(lastCode());
  expect(user().phoneVerified).toBe(true);
  expect(sendEvent).toHaveBeenCalledWith(ANALYTICS_EVENTS.SETTINGS_PHONE_NUMBER_VERIFIED);
});

test.each([
  ['counts as the same however it is written', '+46 070-123 45 67', 'GET /users/phone/verify'],
  ['is replaced when no code can reach it as it is', '+46046701234567', 'POST /users/phone'],
])('a stored number %s', async (_case, phone, request) => {
  sandbox.state.users.find(({ id }) => id === friendUser.id)!.phone = NUMBER;
  await startApp({ id: friendUser.id, phone }).request(NUMBER);
  expect(requests).toEqual([request]);
});

test('refusals bring their text, and leave their code for the sheets', async () => {
  const { request, check, user } = startApp();
  await expect(request(demoUser.phone)).rejects.toMatchObject(saying('The phone is already in use'));
  expect(user().phoneAlreadyInUse).toBe(true);

  await request(NUMBER);
  await expect(check('none')).rejects.toMatchObject(saying('The code is wrong.'));
  expect(user().phoneVerifyerror).toBe('wrong_code');

  sandbox.state.messages.at(-1)!.sentAt = new Date(Date.now() - 301_000).toISOString();
  await expect(check(lastCode())).rejects.toMatchObject(saying('The code has expired.'));
  expect(user()).toMatchObject({ phoneVerifyerror: 'code_expired', phoneVerified: false });
});

describe('a code that may be good', () => {
  const OTHER = '+46701234568';

  function start() {
    sandbox.state.users.find(({ id }) => id === friendUser.id)!.phone = NUMBER;
    const app = startApp({ id: friendUser.id, phone: NUMBER });
    const hasCode = (phone = NUMBER) => selectHasPhoneCode(phone)(app.store.getState());
    async function ask(disturbance?: Disturbance, phone = NUMBER) {
      if (disturbance) sandbox.steer.disturb(disturbance);
      await app.request(phone).catch(() => undefined);
      sandbox.state.disturbances = [];
      return hasCode();
    }
    return { ...app, hasCode, ask };
  }

  test.each<[string, Disturbance, boolean]>([
    ['was refused', { status: 429 }, false],
    ['failed', { status: 500 }, false],
    ['was answered too late', { status: 408, afterwards: true }, true],
    ['was never answered', { drop: true, afterwards: true }, true],
    ['was refused for one that is on its way', { status: 400, error: nexmoConcurrentRequestNotice }, true],
  ])('is known after a request that %s', async (_case, disturbance, mayCome) => {
    const { ask } = start();
    expect(await ask(disturbance)).toBe(mayCome);
    expect(await ask()).toBe(true);
    expect(await ask(disturbance)).toBe(true);
  });

  test('is known of a new number, also when the answer got lost', async () => {
    const { ask, hasCode } = start();
    await ask({ on: 'POST /users/phone', status: 408, afterwards: true }, OTHER);
    expect([hasCode(), hasCode(OTHER)]).toEqual([false, true]);
  });

  test('is that of the user’s number, and of the last five minutes', async () => {
    const { ask, check, hasCode, store } = start();
    await ask();
    await ask({ status: 429 }, OTHER);
    expect([hasCode(), hasCode(OTHER)]).toEqual([true, false]);
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 301_000);
    expect(hasCode()).toBe(false);
    clock.mockRestore();

    await ask(undefined, OTHER);
    expect([hasCode(), hasCode(OTHER)]).toEqual([false, true]);
    const profile = { id: friendUser.id, phone: NUMBER }; // as another phone has changed it
    store.dispatch(UserActions.getProfileSuccess({ data: profile, etag: '', isChanged: true } as never));
    expect([hasCode(), hasCode(OTHER)]).toEqual([false, false]);

    await ask();
    sandbox.steer.expireCodes();
    await check(lastCode()).catch(() => undefined);
    expect(hasCode()).toBe(false);
  });
});

test('a guest validates a number without an account', async () => {
  updateAPIHeaders({ authorization: '' });
  const { request, check, user } = startApp({});
  await request(NUMBER);
  expect(user()).toMatchObject({ phone: NUMBER, phoneValidateId: expect.stringMatching(/\w{8}/) });
  await check(lastCode());
  expect(user()).toMatchObject({ phoneValidated: true, phoneVerified: false });
});

test('offline, the popup says it all', async () => {
  const { check, user, store } = startApp();
  store.dispatch(AppActions.setIsOffline());
  await expect(check('1234')).rejects.toMatchObject(saying(''));
  expect(user().phoneVerifyerror).toBeUndefined();
  expect(requests).toEqual([]);
});

test('a logout lets the caller go', async () => {
  const { request, store } = startApp();
  const answer = request(NUMBER);
  store.dispatch(UserActions.logout());
  await expect(answer).rejects.toBeInstanceOf(Cancelled);
});
