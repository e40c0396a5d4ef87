import { isFinalStatus } from '#/core/data/isFinalStatus';
import { apiErrors } from '#/i18n/messages';
import type { Failure } from '../Failure';

/** What a failure says of the request that went under a key. */
type Verdict =
  /** The service has judged it, and does nothing. */
  | 'refused'
  /** Nobody has looked at it. So an earlier try is as open as before. */
  | 'unread'
  /** The service may still be at work on it, or on an earlier one: an HTTP client may have sent it twice by itself. */
  | 'at work'
  /** It may be done. */
  | 'unclear';

/** By a status of HTTP. The others refuse if they are final and the service's own document comes with them. */
const VERDICTS: Record<number, Verdict | undefined> = {
  401: 'unread',
  408: 'at work',
  409: 'at work',
  425: 'unread',
  429: 'unread',
  504: 'at work',
  524: 'at work',
};

/** By a code of gRPC. The others refuse. */
const GRPC_VERDICTS: Record<number, Verdict | undefined> = {
  1: 'unclear',
  2: 'unclear',
  4: 'at work',
  6: 'at work',
  8: 'unread',
  10: 'at work',
  12: 'unread',
  13: 'unclear',
  14: 'unclear',
  15: 'unclear',
  16: 'unread',
};

/** A gateway that turns a request away may write a document, too, such as `{"message":"Forbidden"}`. */
const isOfService = (body: object) =>
  ['success', 'error', 'error_code', 'errors', 'extra_info'].some((field) => field in body);

const isKnown = ({ error_code = '', error = '' }) => error_code in apiErrors || error in apiErrors;

/** `isRepeat` if it has gone out before, and must be done once only. */
export function verdictOf({ status = 500, code, response, isProxyPage, timeout }: Failure, isRepeat = false): Verdict {
  const body = response?.body as { error_code?: string; error?: string } | undefined;
  if (timeout) return 'at work';
  if (code !== undefined) return isProxyPage ? 'unclear' : (GRPC_VERDICTS[code] ?? 'refused');
  // A page with a 401 may have come in place of the service's answer.
  if (status === 401 && isProxyPage) return 'unclear';
  // Services may refuse so what is taken, such as an e-mail address. All other words of a 409 are about the key.
  if ([409, 422].includes(status) && isKnown(body ?? {})) return 'refused';
  // The key is another request's: the first try's, which differed in a word, such as the time.
  if (status === 422 && isRepeat) return 'at work';
  if (VERDICTS[status]) return VERDICTS[status];
  if (body && isFinalStatus(status)) return isOfService(body) ? 'refused' : 'unread';
  return status === 413 ? 'unread' : 'unclear'; // it was too large for something on the way
}
