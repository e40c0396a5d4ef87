import { call } from 'typed-redux-saga';
import { gamificationSaga } from '#/api/grpc/gamificationSaga';
import { deviceInfo } from '#/services/deviceInfo';
import { latest } from '#/core/workflow/watch';
import { StreaksActions } from './streaksSlice';

const fetchStreaks = gamificationSaga(StreaksActions, 'getActiveStreaks');

export function* getActiveStreaksSaga(action: ReturnType<typeof StreaksActions.getActiveStreaks>) {
  const { deviceUID } = deviceInfo;
  yield* call(fetchStreaks, { ...action, data: { ...action.data, deviceUID } });
}

export const streakWatchers = () => [latest(StreaksActions.getActiveStreaks, getActiveStreaksSaga)];
