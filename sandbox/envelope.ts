import { createHash } from 'node:crypto';
import type { FastifyError, FastifyInstance } from 'fastify';
import { Refusal } from './Refusal';

const CODES: Record<number, string> = { 413: 'payload_too_large', 415: 'unsupported_media_type' };

const etagOf = (content: string) => `"${createHash('sha1').update(content).digest('base64url')}"`;

/** Fastify's own errors, such as a body that is no JSON, and faults of the sandbox itself. */
function toRefusal(error: FastifyError): Refusal {
  const status = error.statusCode ?? 500;
  if (status < 500) return new Refusal(CODES[status] ?? 'invalid_request', error.message, { status });
  console.error(error);
  return new Refusal('server_error', 'Something went wrong in the sandbox. Its log tells more.', { status });
}

/**
 * The form of every answer. A route returns `{ result }` or `{ results, meta }`, or throws a `Refusal`; this adds
 * the rest, answers 304 where nothing has changed, and gives pictures the address under which the caller came.
 */
export function addEnvelope(app: FastifyInstance): void {
  app.setErrorHandler((error: FastifyError | Refusal, _request, reply) => {
    const { statusCode, errorCode, message, extraInfo } = error instanceof Refusal ? error : toRefusal(error);
    return reply
      .code(statusCode)
      .send({ success: false, error: message, error_code: errorCode, extra_info: extraInfo });
  });
  app.setNotFoundHandler(({ method, url }) => {
    throw new Refusal('route_not_found', `There is no ${method} ${url.split('?')[0]}.`, { status: 404 });
  });

  app.addHook('preSerialization', async (request, reply, answer: object) => {
    if (reply.statusCode >= 400) return answer;
    const body = { success: true, ...answer };
    if (request.method === 'GET') reply.header('etag', etagOf(JSON.stringify(body)));
    return { ...body, serverDateTime: new Date().toISOString() };
  });

  app.addHook('onSend', async (request, reply, payload) => {
    const etag = reply.getHeader('etag');
    if (etag && etag === request.headers['if-none-match']) {
      reply.code(304).removeHeader('content-type').removeHeader('content-length');
      return null;
    }
    if (typeof payload !== 'string') return payload;
    return payload.replaceAll('"/pictures/', `"${request.protocol}://${request.host}/pictures/`);
  });
}
