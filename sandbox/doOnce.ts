import type { FastifyInstance, FastifyRequest } from 'fastify';
import { readClaims } from './auth';
import { Refusal } from './Refusal';
import type { SandboxState } from './state';

type Order = { owner: number | undefined; key: string; content: string };

/** What has come under a key, and what has become of it. */
export type Work = { content: string; answer: Promise<unknown>; isDone: boolean };

const nameOf = ({ owner, key }: Omit<Order, 'content'>) => `${owner} ${key}`;

/** As the conventions for keys have it. A repeat that says the same gets the answer once there is one. */
function judgeRepeat({ isDone, content }: Work, repeat: Order) {
  if (content !== repeat.content) throw new Refusal('key_reused', 'This key is another request’s.', { status: 422 });
  if (!isDone) throw new Refusal('key_in_use', 'The request is at work.', { status: 409 });
}

/**
 * Lets a request that comes again under its `Idempotency-Key` get the first answer, and changes nothing more. What was
 * refused may be tried again.
 */
export async function doOnce<Answer>(
  { workByKey, serviceMode }: SandboxState,
  order: Order,
  doWork: () => Answer | Promise<Answer>,
): Promise<Answer> {
  const name = nameOf(order);
  const earlier = workByKey.get(name);
  if (earlier && serviceMode === 'strict') judgeRepeat(earlier, order);
  if (earlier) return earlier.answer as Promise<Answer>;
  const answer = Promise.resolve().then(doWork);
  const work = { content: order.content, answer, isDone: false };
  workByKey.set(name, work);
  answer.then(
    () => (work.isDone = true),
    () => workByKey.delete(name),
  );
  return answer;
}

const keyOf = ({ headers }: FastifyRequest) => String(headers['idempotency-key'] ?? '');

/** Also of a token that is refused by now, for the request that ended a session may come again too. */
const ownerOf = ({ headers }: FastifyRequest) => readClaims(headers.authorization)?.account_id;

export const isAnswered = ({ workByKey }: SandboxState, request: FastifyRequest) =>
  workByKey.has(nameOf({ owner: ownerOf(request), key: keyOf(request) }));

/** All routes that are registered after it honour the key. `beginWork` is awaited once it is noted. */
export function honourIdempotencyKeys(
  part: FastifyInstance,
  state: SandboxState,
  beginWork: (request: FastifyRequest) => Promise<unknown>,
) {
  /** Before the routes leave out what they don't know. */
  const contents = new WeakMap<FastifyRequest, string>();
  part.addHook('preValidation', async (request) => {
    contents.set(request, JSON.stringify([request.url, request.body]));
  });
  part.addHook('onRoute', (route) => {
    const { handler } = route;
    route.handler = async function (request, reply) {
      const key = keyOf(request);
      if (!key) return handler.call(this, request, reply);
      const order = { owner: ownerOf(request), key, content: contents.get(request)! };
      const answer = await doOnce(state, order, async () => {
        if (!request.isMultipart()) await beginWork(request);
        const body: unknown = await handler.call(this, request, reply);
        if (request.isMultipart()) await beginWork(request); // a form is read as it comes
        return { body, status: reply.statusCode, headers: reply.getHeaders() };
      });
      reply.code(answer.status).headers(answer.headers);
      return answer.body;
    };
  });
}
