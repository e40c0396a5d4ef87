import type { FastifyRequest } from 'fastify';
import type { SandboxState } from './state';

/** A request that comes again under its `Idempotency-Key` gets the first answer, and costs nothing more. */
export function payOnce(
  { paymentAnswers }: SandboxState,
  { user, headers, url, body }: Pick<FastifyRequest, 'user' | 'headers' | 'url' | 'body'>,
  pay: () => object,
) {
  const key = headers['idempotency-key'];
  const payment = JSON.stringify([user.id, key, url, body]);
  const answer = paymentAnswers.get(payment) ?? pay();
  if (key) paymentAnswers.set(payment, answer);
  return answer;
}
