import { put, select } from 'typed-redux-saga';
import { getBanks } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { outcomesOf } from '#/core/store/requestActions';
import { latest } from '#/core/workflow/watch';
import { isInProgress, selectEtag } from './banksSelectors';
import { BanksActions } from './banksSlice';

export function* getBankList() {
  if (yield* select(isInProgress())) return;
  yield* put(BanksActions.getBanks({ etag: yield* select(selectEtag()) }));
}

const getBanksSaga = endpointSagaCreator({
  endpoint: getBanks,
  ...outcomesOf(BanksActions, 'getBanks'),
  reloadAction: BanksActions.getBanks,
});

export const banksWatchers = () => [
  latest(BanksActions.getBanksData, getBankList),
  latest(BanksActions.getBanks, getBanksSaga),
];
