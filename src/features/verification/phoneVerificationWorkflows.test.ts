import type { Action } from '@reduxjs/toolkit';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { AppActions } from '#/core/app/appSlice';
import { getInitialState, type UserState } from '#/core/user/UserState';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { issueToken } from '#sandbox/auth';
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
    watchers: phoneVerificationWatchers(),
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
