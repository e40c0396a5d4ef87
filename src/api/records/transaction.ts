import type { ApiEnvelope } from '../rest/Api';
import { onSuccess, type ItemAnswer } from './normalizer';
import { signedContent } from './signedContent';

/** What the service says of a payment, under its own names. */
export type TransactionReply = { status?: string; [field: string]: unknown };

export const normalizeTransaction = onSuccess((body: ItemAnswer<string>): ApiEnvelope<TransactionReply> => ({
  ...body,
  result: signedContent(body.result),
}));
