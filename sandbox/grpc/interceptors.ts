import { Code, ConnectError, type Interceptor } from '@connectrpc/connect';
import { checkToken } from '../auth';
import { nextDisturbance } from '../disturbances';
import { Auth } from '../proto/tobrin/auth/v1/auth_pb';
import type { SandboxState } from '../state';
import { callerKey, hangUpKey } from './contextKeys';

export const tokenOf = (metadata: Headers) => metadata.get('authorization') ?? undefined;

const codeFor = (status: number) => {
  if (status === 401) return Code.Unauthenticated;
  return status >= 500 ? Code.Unavailable : Code.InvalidArgument;
};

/** Disturbances strike gRPC calls too: `on` names the method, as `GetLevels`. */
const disturbed =
  (state: SandboxState): Interceptor =>
  (next) =>
  async (request) => {
    const disturbance = await nextDisturbance(state, request.method.name);
    if (disturbance?.drop) request.contextValues.get(hangUpKey)();
    if (disturbance?.status) {
      throw new ConnectError(disturbance.error ?? 'The sandbox was told to fail.', codeFor(disturbance.status));
    }
    return next(request);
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

export const interceptors = (state: SandboxState) => [disturbed(state), signedIn(state)];
