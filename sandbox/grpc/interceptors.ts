import { Code, ConnectError, type Interceptor } from '@connectrpc/connect';
import { checkToken } from '../auth';
import { takeDisturbance } from '../disturbances';
import { doOnce } from '../doOnce';
import { Refusal } from '../Refusal';
import { Auth } from '../proto/tobrin/auth/v1/auth_pb';
import type { SandboxState } from '../state';
import { messageInForeignStyle } from '../foreignStyle';
import { blankOptionalMessageFields, refuseFirstToken, type ServiceMode } from '../serviceModes';
import { callerKey, hangUpKey } from './contextKeys';

export const tokenOf = (metadata: Headers) => metadata.get('authorization') ?? undefined;

const codeFor = (status: number) => {
  if (status === 401) return Code.Unauthenticated;
  if (status === 409) return Code.Aborted;
  return status >= 500 ? Code.Unavailable : Code.InvalidArgument;
};

/** Disturbances strike gRPC calls too: `on` names the method, as `GetLevels`. */
const disturbed =
  (state: SandboxState): Interceptor =>
  (next) =>
  async (request) => {
    const disturb = async (moment: 'before' | 'afterwards') => {
      const disturbance = await takeDisturbance(state, request.method.name, moment);
      if (disturbance?.drop) await new Promise(request.contextValues.get(hangUpKey));
      if (disturbance?.status) {
        throw new ConnectError(disturbance.error ?? 'The sandbox was told to fail.', codeFor(disturbance.status));
      }
    };
    await disturb('before');
    const answer = await next(request);
    await disturb('afterwards');
    return answer;
  };

/** A call that comes again under its key gets the first answer. */
const doneOnce =
  (state: SandboxState): Interceptor =>
  (next) =>
  async (request) => {
    const key = request.header.get('idempotency-key');
    if (!key) return next(request);
    const { contextValues, message, method } = request;
    const order = { owner: contextValues.get(callerKey)?.id, key, content: JSON.stringify(message) };
    return doOnce(state, order, async () => {
      await takeDisturbance(state, method.name, 'meanwhile', contextValues.get(hangUpKey));
      const { header, trailer, ...answer } = await next(request);
      // Copies, for the call goes on to note in its own how it ends.
      return { ...answer, header: new Headers(header), trailer: new Headers(trailer) };
    }).catch((failure: unknown) => {
      throw failure instanceof Refusal ? new ConnectError(failure.message, codeFor(failure.statusCode)) : failure;
    });
  };

/** Only the token check answers everybody. */
const signedIn =
  (state: SandboxState): Interceptor =>
  (next) =>
  async (request) => {
    if (request.service.typeName !== Auth.typeName) {
      const { status, user } = checkToken(state, tokenOf(request.header));
      if (status !== 'VALID') throw new ConnectError('The access token is not valid.', Code.Unauthenticated);
      request.contextValues.set(callerKey, user);
    }
    return next(request);
  };

const RESTYLE: Partial<Record<ServiceMode, <Message extends object>(message: Message) => Message>> = {
  poor: blankOptionalMessageFields,
  foreign: messageInForeignStyle,
};

const applyServiceMode =
  (state: SandboxState): Interceptor =>
  (next) =>
  async (request) => {
    const { method, header } = request;
    if (!method.name.startsWith('Get')) return next(request);
    if (refuseFirstToken(state, method.name, tokenOf(header))) {
      throw new ConnectError('The access token is not valid.', Code.Unauthenticated);
    }
    if (state.serviceMode === 'refused') throw new ConnectError('Not now.', Code.InvalidArgument);
    const answer = await next(request);
    const restyle = RESTYLE[state.serviceMode];
    return restyle && !answer.stream ? { ...answer, message: restyle(answer.message) } : answer;
  };

export const interceptors = (state: SandboxState) => [
  disturbed(state),
  signedIn(state),
  applyServiceMode(state),
  doneOnce(state),
];
