import type { Action } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';
import type { Reject, Resolve } from '#/core/store/fetchState';
import type { Answer, EndpointHandler } from './Api';
import { handleError, type FailureAction } from './handleError';
import { request } from './request';

/** A JPEG photo as Base64 text, with the id of what it belongs to. */
export type PhotoOf<Id extends string> = Record<Id, string> & { data: string; fileName: string };

type Options<Result> = {
  /** Named in reports. */
  module: string;
  endpoint: EndpointHandler<Answer<Result>>;
  success?: (result: Result) => Action;
  fail?: FailureAction;
  error?: FailureAction;
};

/** Makes the workflow that adds a photo to something that the service has already. */
export const photoSagaCreator = <Result = unknown>({ module, endpoint, success, fail, error }: Options<Result>) =>
  function* photoSaga(action: { data: PhotoOf<string>; resolve?: Resolve<Result>; reject?: Reject }) {
    const { data, fileName, ...params } = action.data;
    try {
      const file = { name: fileName, base64: data };
      const { result } = yield* call(request<Answer<Result>>, endpoint, params, { file });
      if (success) yield* put(success(result));
      action.resolve?.(result);
    } catch (err) {
      yield* call(handleError, {
        err,
        failAction: fail,
        errorAction: error,
        reject: action.reject,
        extraInfo: { module },
      });
    }
  };
