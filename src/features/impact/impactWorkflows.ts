import { put, select } from 'typed-redux-saga';
import { getImpactData, getPersonalImpactApi } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { every } from '#/core/workflow/watch';
import { impactMonth } from './impactMonth';
import { selectImpact } from './impactSelectors';
import { ImpactActions } from './impactSlice';
import { toCurrentImpact } from './toCurrentImpact';

export const getImpactSaga = requestSaga(ImpactActions, 'getImpact', getImpactData, {
  reloadAction: () => ImpactActions.getImpact({ date: impactMonth().date }),
});

export function* getImpactSuccessSaga() {
  const current = toCurrentImpact(yield* select(selectImpact()));
  if (current) yield* put(ImpactActions.setCurrentImpact(current));
}

export const getPersonalImpactSaga = serving(ImpactActions, 'getPersonalImpact', function* () {
  const { result } = yield* request(getPersonalImpactApi);
  yield* put(ImpactActions.getPersonalImpactSuccess(result));
  return result;
});

export const impactWatchers = () => [
  every(ImpactActions.getImpact, getImpactSaga),
  every(ImpactActions.getImpactSuccess, getImpactSuccessSaga),
  every(ImpactActions.getPersonalImpact, getPersonalImpactSaga),
];
