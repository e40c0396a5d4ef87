import type { Action } from '@reduxjs/toolkit';
import { call } from 'typed-redux-saga';
import type { ApiEnvelope, EndpointHandler } from './Api';
import { checkOnline } from './checkOnline';
import { successProcessing } from './endpointImageSagaCreator';
import type { FailureAction } from './handleError';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { endWithFailure } from './endWithFailure';
import { offlineRefusal, Refusal } from './Refusal';

/** A JPEG photo as Base64 text, with the id of what it belongs to. */
export type PhotoOf<Id extends string> = Record<Id, string> & { data: string; fileName: string };

type Options<Result> = {
  /** Named in reports. */
  module: string;
  endpoint: EndpointHandler;
  success?: (result: Result) => Action;
  fail?: FailureAction;
  error?: FailureAction;
};

function acceptedResult<Result>({ success, result, error }: ApiEnvelope<Result>) {
  if (!success) throw new Refusal(error);
  return result as Result;
}

/** Makes the workflow that adds a photo to something that the service has already. */
export const photoSagaCreator = <Result = unknown>({ module, endpoint, success, fail, error }: Options<Result>) =>
  function* photoSaga(action: { data: PhotoOf<string>; resolve?: Resolve<Result>; reject?: Reject }) {
    const { data, fileName, ...params } = action.data;
    try {
      if (!(yield* call(checkOnline, true))) throw offlineRefusal();
      yield* call(successProcessing<Result>, {
        endpoint,
        data: { params, data, fileName },
        extractResult: acceptedResult,
        success: success && ((answer: { data: Result }) => success(answer.data)),
        resolve: action.resolve ?? (() => {}),
      });
    } catch (err) {
      yield* call(endWithFailure, {
        err,
        failAction: fail,
        errorAction: error,
        reject: action.reject,
        extraInfo: { module },
      });
    }
  };
