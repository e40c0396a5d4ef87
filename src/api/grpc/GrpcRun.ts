import type { Action } from '@reduxjs/toolkit';
import type { GrpcMetadata } from '#/platform/grpcTransport';
import type { Reject, Resolve } from '#/core/store/fetchState';
import type { GrpcEndpointRules } from './endpoints';
import type { GrpcTobrinClient } from './GrpcTobrinClient';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each slice types its own creators
export type OutcomeAction = (value: any) => Action;

/**
 * What the steps of one call work with. `grpcCreateEndpoints` has checked that its parts fit together; here they are
 * of whichever service.
 */
export type GrpcRun<ClientMethod = unknown> = {
  client: GrpcTobrinClient<object>;
  clientMethod: ClientMethod;
  endpointRules: GrpcEndpointRules;
  success: OutcomeAction;
  fail: OutcomeAction;
  error: OutcomeAction;
  data: object;
  resolve: Resolve<unknown>;
  reject: Reject;
};

/** An operation of `GrpcTobrinClient` that starts calls of one kind. */
export type StartCall<Call> = (method: string, requestClass: string, data: object, metadata?: GrpcMetadata) => Call;
