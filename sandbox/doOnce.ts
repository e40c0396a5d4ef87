import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { SandboxState } from './state';

/**
 * Lets a request that comes again under its `Idempotency-Key` get the first answer, and changes nothing more. What was
 * refused may be tried again.
 */
export async function doOnce<Answer>(
  { answersByKey }: SandboxState,
  owner: number | undefined,
  key: string | undefined,
  work: () => Answer | Promise<Answer>,
): Promise<Answer> {
  if (!key) return work();
  const name = `${owner} ${key}`;
  const earlier = answersByKey.get(name) as Promise<Answer> | undefined;
  if (earlier) return earlier;
  const answer = Promise.resolve().then(work);
  answersByKey.set(name, answer);
  answer.catch(() => answersByKey.delete(name));
  return answer;
}

/** All routes that are registered after it honour the key. */
export function honourKeys(part: FastifyInstance, state: SandboxState) {
  part.addHook('onRoute', (route) => {
    if (['GET', 'HEAD', 'OPTIONS'].includes(String(route.method))) return;
    const { handler } = route;
    route.handler = function (request: FastifyRequest, reply) {
      const key = request.headers['idempotency-key'];
      return doOnce(state, request.user?.id, key && String(key), async () => {
        const body = await handler.call(this, request, reply);
        return { body, headers: { ...reply.getHeaders() } };
      }).then(({ body, headers }) => {
        reply.headers(headers as never);
        return body;
      });
    };
  });
}
