import { decode } from '#/core/money/transactionToken';
import type { Answer } from '../rest/Api';
import type { ItemAnswer } from './normalizer';

/** What the service says of a payment, under its own names. */
export type TransactionReply = { status?: string; [field: string]: unknown };

export function normalizeTransaction(body: ItemAnswer<string>): Answer<TransactionReply> {
  if (!body.success) throw new TypeError('The answer is neither a yes nor a no');
  // Without a "no" the payment is made, whether or not its token can be read.
  const result: TransactionReply = decode(body.result).payload ?? {};
  return { ...body, success: result.status !== 'FAIL', result };
}
