import { call } from 'typed-redux-saga';
import { grpcGamificationClient } from '#/api/grpc/clients';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import { grpcCreateEndpoints } from '#/api/grpc/grpcCreateEndpoints';
import { outcomesOf } from '#/core/store/requestActions';
import { deviceInfo } from '#/services/deviceInfo';
import { latest } from '#/core/workflow/watch';
import { MissionsActions } from './missionsSlice';

const fetchActiveMission = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getActiveMissions,
  ...outcomesOf(MissionsActions, 'getActiveMissions'),
});

export function* getActiveMissionsSaga(action: ReturnType<typeof MissionsActions.getActiveMissions>) {
  const { deviceUID } = deviceInfo;
  yield* call(fetchActiveMission, { ...action, data: { ...action.data, deviceUID } });
}

export const getMissionsHistorySaga = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getMissionsHistory,
  ...outcomesOf(MissionsActions, 'getMissionsHistory'),
});

export const missionWatchers = () => [
  latest(MissionsActions.getActiveMissions, getActiveMissionsSaga),
  latest(MissionsActions.getMissionsHistory, getMissionsHistorySaga),
];
