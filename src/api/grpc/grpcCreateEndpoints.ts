import type { Action } from '@reduxjs/toolkit';
import { call, select } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { NO_INTERNET_CONNECTION } from '../rest/request';
import { GRPC_CALL_TYPES, type GrpcEndpointRules } from './endpoints';
import { errorHandling } from './errorHandling';
import type { GrpcRun, OutcomeAction } from './GrpcRun';
import type { GrpcTobrinClient, ReplyOf, RequestData } from './GrpcTobrinClient';
import { processStreamCall } from './processStreamCall';
import { processUnaryCall } from './processUnaryCall';

type ValueOf<Client, Rules extends GrpcEndpointRules> = Rules extends { normalize: (reply: never) => infer Value }
  ? Value
  : ReplyOf<Client, Rules['method']>;

export type GrpcEndpointOptions<Client extends object, Rules extends GrpcEndpointRules> = {
  client: GrpcTobrinClient<Client>;
  /** The client's operation for the kind of call that the rules name. */
  clientMethod: GrpcTobrinClient<Client>[Rules['type']];
  endpointRules: Rules;
  success: (value: ValueOf<Client, Rules>) => Action;
  fail: OutcomeAction;
  error: OutcomeAction;
};

type CallAction<Client, Rules extends GrpcEndpointRules> = {
  type?: string;
  /** A stream's request goes out empty, whatever this holds. */
  data?: Rules['type'] extends 'streamCall' ? object : RequestData<Client, Rules['method']>;
  resolve?: Resolve<never>;
  reject?: Reject;
};

export function* successProcessing(run: GrpcRun) {
  if (run.endpointRules.type === GRPC_CALL_TYPES.STREAM_CALL) yield* call(processStreamCall, run as never);
  else yield* call(processUnaryCall, run as never);
}

/** Makes the workflow that serves one asynchronous action with one call. */
export function grpcCreateEndpoints<Client extends object, const Rules extends GrpcEndpointRules>(
  options: GrpcEndpointOptions<Client, Rules>,
) {
  const { endpointRules, fail, error } = options;

  return function* grpcEndpoints(action: CallAction<Client, Rules>) {
    const { data = {}, resolve = () => {}, reject = () => {} } = action;
    try {
      if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
      yield* call(successProcessing, { ...options, data, resolve, reject } as unknown as GrpcRun);
    } catch (failure) {
      reject(failure);
      yield* call(errorHandling, error, fail, reject, failure, endpointRules);
    }
  };
}
