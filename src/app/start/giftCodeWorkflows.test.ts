import type { Action } from '@reduxjs/toolkit';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { UserActions } from '#/core/user/userSlice';
import { makeStore } from '#test/makeStore';
import { giftCodeWatchers } from './giftCodeWorkflows';

/** What the service is asked about promotions, and what it answers; the rest of the app's requests end nowhere. */
const promotion = jest.fn<Promise<Response>, [request: object]>();
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
  if (!String(address).includes('/promotion/')) throw new TypeError('There is no such service');
  return promotion(JSON.parse(options!.body as string) as object);
});
const answer = (body: object, status = 200) =>
  promotion.mockResolvedValueOnce(new Response(JSON.stringify(body), { status }));

function startApp() {
  const store = makeStore({ watchers: giftCodeWatchers() });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(UserActions.loginSuccess({ id: 7 } as never));
  return store;
}
let app: ReturnType<typeof startApp>;
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

const callbacks = { resolve: jest.fn(), reject: jest.fn() };
const validate = () =>
  app.dispatch(UserActions.validateGiftPromoCode({ data: 'G1' }, callbacks.resolve, callbacks.reject));
const redeem = () => app.dispatch<Action>(UserActions.redeemGiftPromoCode('G1', callbacks.resolve, callbacks.reject));

beforeEach(() => {
  jest.clearAllMocks();
  accessToken.value = 'key';
  app = startApp();
});

test('a valid code is kept and then redeemed', async () => {
  answer({ success: true });
  validate();
  await settle();
  expect(app.getState().user.giftPromoCode).toBe('G1');
  expect(callbacks.resolve).toHaveBeenCalledWith({ data: 'G1' });

  answer({ success: true, result: { reward: { points: 5 } } });
  redeem();
  await settle();
  expect(app.getState().user.giftReward).toEqual({ points: 5 });
  expect(promotion).toHaveBeenLastCalledWith({ code: 'G1', deviceUID: expect.any(String) });
});

const notices = () => app.getState().appNotification.notifications.map(({ message }) => message);

test('a code that is not valid leaves nothing but the service’s words', async () => {
  answer({ success: false, error: 'Too late' });
  validate();
  await settle();
  expect(app.getState().user).toMatchObject({ giftPromoCode: null, giftError: null });
  expect(notices()).toEqual(['Too late']);
  expect(callbacks.reject).toHaveBeenCalledTimes(1);
});

test.each([
  [400, { title: 'Too late', errorCode: 'promotion_code_already_used' }],
  [401, null],
  [429, null],
  [503, null],
])('a refusal with status %d is kept as %j', async (status, kept) => {
  const refusal = { success: false, error_code: 'promotion_code_already_used', extra_info: { title: 'Too late' } };
  for (const ask of [validate, redeem]) {
    app.dispatch(UserActions.validateGiftPromoCodeSuccess({ data: 'G1' }));
    answer(refusal, status);
    ask();
    await settle();
    expect(app.getState().user).toMatchObject({ giftPromoCode: 'G1', giftError: kept });
    if (kept) expect(notices()).toEqual([]); // the gift's page has them
  }
});

test('who has closed the gift is not shown it again because it was refused', async () => {
  answer({ success: false, error_code: 'promotion_code_already_used' }, 400);
  redeem();
  await settle();
  expect(app.getState().user.giftError).toBeNull();
});

test.each([
  ['offline', AppActions.setIsOffline()],
  ['signed out', UserActions.logout()],
])('%s nothing is asked, and the caller is told', async (_case, before) => {
  app.dispatch(before);
  validate();
  await settle();
  expect(promotion).not.toHaveBeenCalled();
  expect(callbacks.reject).toHaveBeenCalledTimes(1);
});

test('a double tap opens the gift once, and keeps its reward', async () => {
  answer({ success: true, result: { reward: { points: 5 } } });
  redeem();
  redeem();
  await settle();
  expect(promotion).toHaveBeenCalledTimes(1);
  expect(app.getState().user.giftReward).toEqual({ points: 5 });
});

test('an answer after the logout is not kept for the next user', async () => {
  promotion.mockImplementationOnce(async () => {
    app.dispatch(UserActions.logout());
    return new Response(JSON.stringify({ success: true }));
  });
  validate();
  await settle();
  expect(app.getState().user.giftPromoCode).toBeNull();
});
