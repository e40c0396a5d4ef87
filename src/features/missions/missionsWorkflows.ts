import { call } from 'typed-redux-saga';
import { gamificationSaga } from '#/api/grpc/gamificationSaga';
import { deviceInfo } from '#/services/deviceInfo';
import { latest } from '#/core/workflow/watch';
import { MissionsActions } from './missionsSlice';

const fetchActiveMission = gamificationSaga(MissionsActions, 'getActiveMissions');

export function* getActiveMissionsSaga(action: ReturnType<typeof MissionsActions.getActiveMissions>) {
  const { deviceUID } = deviceInfo;
  yield* call(fetchActiveMission, { ...action, data: { ...action.data, deviceUID } });
}

export const getMissionsHistorySaga = gamificationSaga(MissionsActions, 'getMissionsHistory');

export const missionWatchers = () => [
  latest(MissionsActions.getActiveMissions, getActiveMissionsSaga),
  latest(MissionsActions.getMissionsHistory, getMissionsHistorySaga),
];
