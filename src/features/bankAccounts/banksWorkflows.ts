import { put, select } from 'typed-redux-saga';
import { getBanks } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { latest } from '#/core/workflow/watch';
import { isInProgress, selectEtag } from './banksSelectors';
import { BanksActions } from './banksSlice';

export function* getBankList() {
  if (yield* select(isInProgress())) return;
  yield* put(BanksActions.getBanks({ etag: yield* select(selectEtag()) }));
}

const getBanksSaga = requestSaga(BanksActions, 'getBanks', getBanks, { isReloaded: true });

export const banksWatchers = () => [
  latest(BanksActions.getBanksData, getBankList),
  latest(BanksActions.getBanks, getBanksSaga),
];
