import type { FinishedUnaryCall } from '@protobuf-ts/runtime-rpc';
import { call, put } from 'typed-redux-saga';
import { GRPC_ERROR_CODES } from '#/core/constants';
import { sendInOrder } from '../rest/sendInOrder';
import { doOnce } from '../lostAnswers/doOnce';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { errorHandling } from './errorHandling';
import type { GrpcRun, StartCall } from './GrpcRun';
import { normalization } from './normalization';

export function* processUnaryCall(run: GrpcRun<StartCall<Promise<FinishedUnaryCall<object, object>>>>) {
  const { client, clientMethod, endpointRules, success, fail, error, data, resolve, reject } = run;
  const { method, requestClass, type, normalize, once, changes } = endpointRules;
  const send = async (metadata = {}) => clientMethod.call(client, method, requestClass, data, metadata);
  const startTime = Date.now();
  try {
    const finished = yield* sendInOrder(method, changes, () =>
      once
        ? doOnce({ endpoint: method, content: JSON.stringify(data), once }, (key) => send({ 'idempotency-key': key }))
        : send(),
    );
    const { response, status, trailers } = finished;
    const { authorization: _secret, ...reqHeaders } = client.getHeaders();
    yield* call(AnalyticsService.sendEvent, ANALYTICS_EVENTS.TOBRIN_API, {
      endpointName: method,
      type: 'gRPC',
      method: type,
      url: `${client.getUrl()}/${method}`,
      reqHeaders,
      resStatus: status.code,
      executionTime: Date.now() - startTime,
      state: { status, trailers },
    });

    if (Number(status.code) === GRPC_ERROR_CODES.SUCCESS) {
      yield* put(success(normalization(normalize, response)));
      resolve(finished);
    } else {
      yield* put(error({ result: finished }));
      yield* call(errorHandling, error, fail, reject, status, endpointRules);
      reject(finished);
    }
  } catch (failure) {
    yield* call(errorHandling, error, fail, reject, failure, endpointRules);
    reject(failure);
  }
}
