import { createListeners } from '#/platform/shared/listeners';
import { coerceTypes } from '../records/coerceTypes';
import type { ApiEnvelope } from './Api';
import type { ApiResponse, RawAnswer } from './ApiRequest';
import { connectionLost, requestFailure } from './RequestFailure';
import { withoutNulls } from './withoutNulls';

/** Told whenever the service itself has answered, whatever it was asked. */
export const answerListeners = createListeners<void>();

/** Reshapes a good answer's document. */
export type ReadBody<Body> = (document: ApiEnvelope) => Body;

const NOTHING_NEW = 304;
const NO_CONTENT = 204;

function parse(text: string) {
  const answer: unknown = JSON.parse(text);
  // The start waits for an answer with thousands of fields, and seldom is one of them null.
  const document = text.includes('null') ? withoutNulls(answer) : answer;
  if (typeof document !== 'object') throw new Error('The answer is no document');
  return document as ApiEnvelope;
}

/**
 * The door for all that the service answers. Behind it, an answer is good, what is null is absent, and what the
 * endpoint promises is there. A "no" is a failure, whatever status it comes with.
 */
export function readAnswer<Body>({ status, header = {}, text }: RawAnswer, read: ReadBody<Body>): ApiResponse<Body> {
  const response: ApiResponse = { status, statusCode: status, header, body: undefined };
  if (status === NOTHING_NEW) return { ...response, body: {} as Body };

  let document: ApiEnvelope | undefined;
  let isProxyPage = false;
  try {
    document = status === NO_CONTENT ? { success: true } : parse(text);
  } catch (error) {
    // An error page of some gateway is no news. A good answer that can't be read was cut off on its way.
    if (status < 400) throw connectionLost(error);
    isProxyPage = /^\s*</.test(text); // services may write a plain "Unauthorized"
  }
  const isNo = (answer: unknown) => status >= 400 || coerceTypes<unknown>(Object(answer).success) === false;
  let body: unknown = document;
  if (!isNo(document)) {
    answerListeners.tell();
    try {
      body = read(coerceTypes(document!));
    } catch (error) {
      throw requestFailure(`Unreadable answer: ${(error as Error).message}`, { status });
    }
  }
  // A payment's "no" may be signed, and then only its reader sees it.
  if (isNo(body)) {
    // Failures are kept in the store and told in reports.
    const { authorization: _secret, ...told } = header;
    // A service may number its refusals, and whoever reads them looks for words in the code.
    if (document?.error_code !== undefined) document.error_code = String(document.error_code);
    const answer = { ...response, header: told, body: document };
    const why = document?.error ?? `The server answered with status ${status}`;
    throw requestFailure(why, { status, response: answer, isProxyPage });
  }
  return { ...response, body: body as Body };
}
