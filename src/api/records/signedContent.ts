import { decode } from '#/core/money/transactionToken';

/** What the service signed in a balance or transaction. The signature is for the service itself. */
export function signedContent<Content>(token: string): Content {
  const { payload } = decode(token);
  if (!payload) throw new TypeError('The signed text holds no record');
  return payload as Content;
}
