import { call, put, select } from 'typed-redux-saga';
import { getImpactData, getPersonalImpactApi } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { every } from '#/core/workflow/watch';
import { impactMonth } from './impactMonth';
import { selectImpact } from './impactSelectors';
import { ImpactActions } from './impactSlice';
import { toCurrentImpact } from './toCurrentImpact';

export const getImpactSaga = endpointSagaCreator({
  endpoint: getImpactData,
  success: ImpactActions.getImpactSuccess,
  fail: ImpactActions.getImpactFail,
  error: ImpactActions.getImpactError,
  reloadAction: () => ImpactActions.getImpact({ date: impactMonth().date }),
});

export function* getImpactSuccessSaga() {
  const current = toCurrentImpact(yield* select(selectImpact()));
  if (current) yield* put(ImpactActions.setCurrentImpact(current));
}

export function* getPersonalImpactSaga() {
  try {
    const { result } = yield* request(getPersonalImpactApi);
    yield* put(ImpactActions.getPersonalImpactSuccess(result));
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: ImpactActions.getPersonalImpactFail,
      errorAction: ImpactActions.getPersonalImpactError,
      extraInfo: { module: 'getPersonalImpactSaga' },
    });
  }
}

export const impactWatchers = () => [
  every(ImpactActions.getImpact, getImpactSaga),
  every(ImpactActions.getImpactSuccess, getImpactSuccessSaga),
  every(ImpactActions.getPersonalImpact, getPersonalImpactSaga),
];
