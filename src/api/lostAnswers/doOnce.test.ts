import type { Failure } from '../Failure';
import { doOnce } from './doOnce';
import { forgetUnsettled } from './stored';

jest.useFakeTimers();

const PAYMENT = { endpoint: 'simpleTransaction', content: '5 SEK', once: true };

/** What the next press is: a new payment, or the same one. Its user may have read that it is done, or be at work. */
type Next = 'new' | 'same' | 'doubted' | 'at work';

async function pressAfter(answers: Failure[], pause = 0): Promise<Next> {
  forgetUnsettled();
  const keys: string[] = [];
  const press = (answer?: Failure) =>
    doOnce(PAYMENT, async (key) => {
      keys.push(key);
      if (answer) throw structuredClone(answer);
    }).catch((failure: Failure) => failure);
  let last: Failure | void = undefined;
  for (const answer of answers) {
    last = await press(answer);
    jest.advanceTimersByTime(pause);
  }
  await press();
  if (keys.at(-1) !== keys.at(-2)) return 'new';
  if (!last?.isUnconfirmed) return 'same';
  return last.mayBeAtWork ? 'at work' : 'doubted';
}

const refusal = (status: number, words = {}) =>
  ({ status, response: { body: { success: false, ...words } } }) as Failure;
const TAKEN = { error_code: 'email_already_use' };
const TURNED_AWAY = { status: 403, response: { body: { message: 'Forbidden' } } } as Failure;
const silence: Failure = {};
const documents = (...statuses: number[]) => statuses.map((status) => refusal(status));
const pages = (...statuses: number[]) => statuses.map((status): Failure => ({ status, isProxyPage: true }));
const grpc = (...codes: number[]) => codes.map((code): Failure => ({ code }));

test.each<[what: string, answers: Failure[], afterFirst: Next, afterRepeat: Next]>([
  ['was refused', [...documents(200, 400, 402, 403, 404, 413, 423), ...grpc(3, 5, 7, 9, 11)], 'new', 'new'],
  ['is taken', [refusal(409, TAKEN), refusal(422, TAKEN), refusal(409, { error: TAKEN.error_code })], 'new', 'new'],
  ['differs in a word from the first try', documents(422), 'new', 'at work'],
  [
    'nobody has looked at',
    [TURNED_AWAY, ...documents(401, 425, 429), ...pages(413, 429), ...grpc(8, 12, 16)],
    'same',
    'doubted',
  ],
  ['may be done', [silence, ...documents(499, 500, 502, 503), ...grpc(1, 2, 13, 14, 15)], 'doubted', 'doubted'],
  [
    'has no readable answer',
    [{ status: 200 }, ...pages(400, 401, 404), { code: 7, isProxyPage: true }],
    'doubted',
    'doubted',
  ],
  ['may be at work', [{ timeout: 1 }, ...documents(408, 409, 504, 524), ...grpc(4, 6, 10)], 'at work', 'at work'],
])('what %s', async (_what, answers, afterFirst, afterRepeat) => {
  for (const answer of answers) {
    const found = [answer, await pressAfter([answer]), await pressAfter([silence, answer])];
    expect(found).toEqual([answer, afterFirst, afterRepeat]);
  }
});

test('who was told to try later means another payment once the last try is ten minutes old', async () => {
  const pressLater = (answers: Failure[], minutes: number) => pressAfter(answers, minutes * 60_000);
  expect(await pressLater(documents(429), 11)).toBe('new');
  expect(await pressLater(documents(429, 429), 9)).toBe('same');
  expect(await pressLater([silence], 11)).toBe('doubted');
});

test.each<[what: string, answers: Failure[]]>([
  ['a lost repeat says nothing of the first try', [{ timeout: 1 }, silence]],
  ['a 422 after a limit may be about the key: the HTTP client’s own first try was done', documents(429, 422)],
])('%s', async (_what, answers) => expect(await pressAfter(answers)).toBe('at work'));

test.each([true, false])('words about the key are not for the user, all others are (once: %s)', async (once) => {
  const refuse = (status: number, words?: object) =>
    doOnce({ ...PAYMENT, once }, () => Promise.reject(refusal(status, words) as Error));
  await expect(refuse(409, { error_code: 'key_in_use' })).rejects.not.toHaveProperty('response');
  await expect(refuse(409, TAKEN)).rejects.toHaveProperty('response');
});
