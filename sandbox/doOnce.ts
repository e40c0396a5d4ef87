import type { FastifyInstance, FastifyRequest } from 'fastify';
import { readClaims } from './auth';
import type { SandboxState } from './state';

const nameOf = (owner: number | undefined, key: string) => `${owner} ${key}`;

/**
 * Lets a request that comes again under its `Idempotency-Key` get the first answer, and changes nothing more. What was
 * refused may be tried again.
 */
export async function doOnce<Answer>(
  { answersByKey }: SandboxState,
  owner: number | undefined,
  key: string,
  work: () => Answer | Promise<Answer>,
): Promise<Answer> {
  const name = nameOf(owner, key);
  const earlier = answersByKey.get(name) as Promise<Answer> | undefined;
  if (earlier) return earlier;
  const answer = Promise.resolve().then(work);
  answersByKey.set(name, answer);
  answer.catch(() => answersByKey.delete(name));
  return answer;
}

const keyOf = ({ headers }: FastifyRequest) => String(headers['idempotency-key'] ?? '');

/** Also of a token that is refused by now, for the request that ended a session may come again too. */
const ownerOf = ({ headers }: FastifyRequest) => readClaims(headers.authorization)?.account_id;

export const isAnswered = ({ answersByKey }: SandboxState, request: FastifyRequest) =>
  answersByKey.has(nameOf(ownerOf(request), keyOf(request)));

/** All routes that are registered after it honour the key. */
export function honourKeys(part: FastifyInstance, state: SandboxState) {
  part.addHook('onRoute', (route) => {
    const { handler } = route;
    route.handler = async function (request, reply) {
      const key = keyOf(request);
      if (!key) return handler.call(this, request, reply);
      const answer = await doOnce(state, ownerOf(request), key, async () => {
        const body: unknown = await handler.call(this, request, reply);
        return { body, status: reply.statusCode, headers: reply.getHeaders() };
      });
      reply.code(answer.status).headers(answer.headers);
      return answer.body;
    };
  });
}
