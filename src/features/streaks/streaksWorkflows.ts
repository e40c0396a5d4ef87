import { call } from 'typed-redux-saga';
import { grpcGamificationClient } from '#/api/grpc/clients';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import { grpcCreateEndpoints } from '#/api/grpc/grpcCreateEndpoints';
import { outcomesOf } from '#/core/store/requestActions';
import { deviceInfo } from '#/services/deviceInfo';
import { latest } from '#/core/workflow/watch';
import { StreaksActions } from './streaksSlice';

const fetchStreaks = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getActiveStreaks,
  ...outcomesOf(StreaksActions, 'getActiveStreaks'),
});

export function* getActiveStreaksSaga(action: ReturnType<typeof StreaksActions.getActiveStreaks>) {
  const { deviceUID } = deviceInfo;
  yield* call(fetchStreaks, { ...action, data: { ...action.data, deviceUID } });
}

export const streakWatchers = () => [latest(StreaksActions.getActiveStreaks, getActiveStreaksSaga)];
