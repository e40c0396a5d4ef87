import type { Failure } from '../Failure';
import { doOnce } from './doOnce';
import { forgetUnsettled } from './stored';

const PAYMENT = { endpoint: 'simpleTransaction', content: '5 SEK', once: true };

/** Whether the press after these answers is still the same payment for the service. */
async function isSameAfter(...answers: Failure[]) {
  forgetUnsettled();
  const keys: string[] = [];
  for (const answer of [...answers, undefined]) {
    const send = async (key: string) => {
      keys.push(key);
      if (answer) throw structuredClone(answer);
    };
    await doOnce(PAYMENT, send).catch(() => undefined);
  }
  return keys.at(-1) === keys.at(-2);
}

const silence: Failure = {};
const page = (status: number): Failure => ({ status, isProxyPage: true });
const document = (status: number) => ({ status, response: { body: { success: false } } }) as Failure;
const grpc = (code: number): Failure => ({ code });

test.each<[string, Failure[], afterFirst: boolean, afterRepeat: boolean]>([
  ['may be done', [silence, page(400), page(401), document(500), ...[1, 2, 13, 14, 15].map(grpc)], true, true],
  ['may be at work', [...[408, 409, 504].map(document), ...[4, 6, 10].map(grpc)], true, true],
  ['was refused', [...[400, 402, 403, 404, 413, 423].map(document), ...[3, 5, 7, 9].map(grpc)], false, false],
  ['nobody has looked at', [page(413), ...[401, 425, 429].map(document), ...[8, 16].map(grpc)], false, true],
  ['differs in a word from the first try', [document(422)], false, true],
])('what %s', async (_what, answers, afterFirst, afterRepeat) => {
  for (const answer of answers) {
    const found = [answer, await isSameAfter(answer), await isSameAfter(silence, answer)];
    expect(found).toEqual([answer, afterFirst, afterRepeat]);
  }
});

test.each([true, false])('a 409 refuses only what the app knows to be taken (once: %s)', async (once) => {
  const refuse = (error_code: string) =>
    doOnce({ ...PAYMENT, once }, () =>
      Promise.reject({ status: 409, response: { body: { success: false, error_code } } } as unknown as Error),
    );
  await expect(refuse('email_already_use')).rejects.toHaveProperty('response');
  await expect(refuse('key_in_use')).rejects.not.toHaveProperty('response');
});
