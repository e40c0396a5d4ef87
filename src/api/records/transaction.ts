import { decode } from '#/core/money/transactionToken';
import type { ApiEnvelope } from '../rest/Api';
import { onSuccess, type ItemAnswer } from './normalizer';

/** What the service says of a payment, under its own names. */
export type TransactionReply = { status?: string; [field: string]: unknown };

export const normalizeTransaction = onSuccess((body: ItemAnswer<string>): ApiEnvelope<TransactionReply> => ({
  ...body,
  // The payment is made, whether or not its token can be read.
  result: decode(body.result).payload ?? {},
}));
