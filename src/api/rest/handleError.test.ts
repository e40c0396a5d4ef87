import type { UnknownAction } from '@reduxjs/toolkit';
import { runSaga } from 'redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { UserActions } from '#/core/user/userSlice';
import { GuidesActions } from '#/features/guides/guidesSlice';
import messages, { formatMessage } from '#/i18n/messages';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import type { Failure } from '../Failure';
import type { ApiEnvelope } from './Api';
import type { FormSubmissionError } from './FormSubmissionError';
import { handleError, type HandleErrorOptions } from './handleError';
import { readRefusal } from './readRefusal';
import { Refusal } from './Refusal';
import { CONNECTION_LOST } from './RequestFailure';

const online = AppActions.setIsOnline({ networkType: 'wifi' });
const noNetwork = AppActions.setStatusCheckNetworkPopup(true);
const maintenance = AppActions.setStatusMaintenancePopup(true);

/** What happens in the app, in order: dispatched actions, and "rejected" with the message for the user. */
async function outcome(err: Failure, options: Partial<HandleErrorOptions> = {}, earlier: UnknownAction[] = [online]) {
  let state = stateAfter(...earlier);
  const events: unknown[] = [];
  const dispatch = (action: UnknownAction) => {
    state = reduceFrom(state, action);
    events.push(action);
  };
  await runSaga({ dispatch, getState: () => state }, handleError, {
    err,
    failAction: (...failure: unknown[]) => ({ type: 'fail', failure }),
    errorAction: () => ({ type: 'error' }),
    reject: (error) => events.push(['rejected', (error as FormSubmissionError).errors._error]),
    ...options,
  }).toPromise();
  return events;
}

const refusal = (status: number, body: Partial<ApiEnvelope>): Failure => ({
  status,
  response: { status, statusCode: status, header: {}, body: { success: false, ...body } },
});
const expired = refusal(401, { error_code: 'token_expired' });
const grpc = (status: number): Failure => ({ status, isGrpcErrors: true });

const LOST = { message: `${CONNECTION_LOST}: reset` };
const DOWN = 'server_not_available';
const MAYBE = formatMessage(messages.app.form.error.unconfirmed);
const SOMETHING = formatMessage(messages.app.form.error.unknown);
const rejected = (message = '') => [['rejected', message], { type: 'error' }];

type Case = [name: string, failure: Failure, expected: unknown[], state: UnknownAction[]];

test.each<Case>([
  ['offline, a refused token is a lack of network', expired, [noNetwork, ...rejected()], [noNetwork]],
  ['a time limit is a lack of network', { timeout: 50, message: 'Timeout' }, [noNetwork, ...rejected()], [online]],
  ['of a refused token the popup of its renewal tells', expired, rejected(), [online, maintenance]],
  [
    'of a token that gRPC refuses, with 16, the popup of its renewal tells',
    grpc(16),
    rejected(),
    [online, maintenance],
  ],
  ['without a popup the caller has to say something', expired, rejected(SOMETHING), [online]],
  ['what may have gone through says so, without a popup', { isUnconfirmed: true }, rejected(MAYBE), [online]],
  [
    'what may have gone through says so after a failing server, too',
    { ...refusal(500, {}), isUnconfirmed: true },
    rejected(MAYBE),
    [online],
  ],
  ['a high gRPC code other than 16: the service is down', grpc(14), [maintenance, ...rejected(DOWN)], [online]],
  ['a low gRPC code is unexpected', grpc(5), rejected(SOMETHING), [online]],
  ['a failing server may send a body', refusal(503, { error: 'x' }), [maintenance, ...rejected(DOWN)], [online]],
  ['a lost connection has no body', LOST, [noNetwork, ...rejected()], [online]],
  ['a lost connection says nothing of a gRPC service', { ...grpc(14), ...LOST }, [noNetwork, ...rejected()], [online]],
  ['a failure without an answer is unexpected', { message: 'boom' }, rejected(SOMETHING), [online]],
  ['an answer without a body is unexpected', { status: 403 }, rejected(SOMETHING), [online]],
])('%s', async (_name, failure, expected, state) => {
  expect(await outcome(failure, {}, state)).toEqual(expected);
});

test('the user hears once that the service is down, and again when they ask for something', async () => {
  const { getGuides, getGuidesError: errorAction } = GuidesActions;
  const repeat = (...before: UnknownAction[]) =>
    outcome(refusal(503, {}), { errorAction }, [online, getGuides(), errorAction('down'), ...before, getGuides()]);
  expect(await repeat(AppActions.silenceNextFailure(getGuides.type))).not.toContainEqual(maintenance);
  expect(await repeat()).toContainEqual(maintenance);
});

test('the caller hears before the slice of what the app refuses by itself', async () => {
  const answer = { errors: { _error: 'No' } };
  expect(await outcome(new Refusal(answer))).toEqual([['rejected', 'No'], { type: 'fail', failure: [answer] }]);
});

test('a refused renewal ends the session and rejects nobody', async () => {
  const events = await outcome(expired, { extraInfo: { module: 'renewTokenSaga' } });
  expect(events).toEqual([AppActions.setStatusTokenExpiredPopup(true), UserActions.logout()]);
});

test.each<[string, Partial<ApiEnvelope>, unknown]>([
  ['a known code', { error_code: 'email_already_use', error: 'raw' }, expect.not.stringMatching(/^(raw)?$/)],
  ['a known message', { error: 'email_already_use' }, expect.not.stringMatching(/^(email_already_use)?$/)],
  ['a code alone', { error_code: 'new_code' }, SOMETHING],
  ['a code in place of words', { error_code: 'new_code', error: 'new_code' }, SOMETHING],
  ["the server's own words", { error_code: 'new_code', error: 'Too late' }, 'Too late'],
  ['an object in place of words', { error: { message: 'Too late' } as never }, SOMETHING],
  ['a list in place of words', { error: ['Too late'] as never }, 'Too late'],
  ['a text in place of fields', { errors: 'Too late' as never }, 'Too late'],
  ['nothing', {}, SOMETHING],
  ['nothing but blanks', { error: ' ', errors: { email: [' '] } }, SOMETHING],
  ['fields', { errors: { email: ['Is taken.'], name: 'Is too long.' } }, 'Is taken.\nIs too long.'],
  ['fields and a text', { errors: { email: 'taken' }, error: 'Too late' }, 'Too late'],
])('a refusal with %s has its text', async (_case, body, message) => {
  expect(await outcome(refusal(400, body))).toEqual([
    { type: 'fail', failure: [body.errors ?? message, body.error_code, {}] },
    ...rejected(message as string),
  ]);
});

test('a refusal whose list of fields is empty is told by its text', async () => {
  const events = await outcome(refusal(400, { errors: {}, error: 'Too late' }));
  expect(events).toContainEqual({ type: 'fail', failure: ['Too late', undefined, {}] });
});

test.each([
  ['user_blocked', AppActions.setStatusUserBlockedPopup(true)],
  ['account_deviceuid_blocked', AppActions.setStatusUserBlockedPopup(true)],
  ['social_login_empty_email', AppActions.setStatusSocialEmptyEmailPopup(true)],
])('%s has a popup besides the message', async (error_code, popup) => {
  const events = await outcome(refusal(400, { error_code, error: 'No' }));
  expect(events).toContainEqual(popup);
  expect(events).toContainEqual(['rejected', 'No']);
});

test.each([
  [400, 'no', true],
  [409, 'no', false],
  [409, 'phone_already_use', true],
  [429, 'no', false],
])('a refusal with status %i and code "%s" was judged: %s', async (status, code, isFinal) => {
  const reject = jest.fn<void, [unknown]>();
  await outcome(refusal(status, { error: 'No', error_code: code }), { reject });
  expect(readRefusal(reject.mock.calls[0]![0])).toMatchObject({ isFinal, code });
});

test.each([
  ['a lack of network', { ...LOST }, [noNetwork], true],
  ['a lost answer on a network that works', { ...LOST }, [online], false],
])('a refusal because of %s tells whether the phone is offline', async (_which, failure, state, isOffline) => {
  const reject = jest.fn<void, [unknown]>();
  await outcome(failure, { reject }, state);
  expect(readRefusal(reject.mock.calls[0]![0])).toMatchObject({ isOffline, message: '' });
});
