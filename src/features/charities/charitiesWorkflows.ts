import { call, put, select } from 'typed-redux-saga';
import { getCharities, getCharitiesButtonDetailsApi } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { requestSaga } from '#/api/rest/requestSaga';
import { outcomesOf } from '#/core/store/requestActions';
import { selectShouldShowDonationCampaign } from '#/core/appInfo/accessLevels';
import { latest } from '#/core/workflow/watch';
import { isInProgress, selectCharities, selectEtag } from './charitiesSelectors';
import { CharitiesActions } from './charitiesSlice';

/** The caller is told the list that is held now, not the one that is on its way. */
export function* getDonationsData({ resolve }: ReturnType<typeof CharitiesActions.getDonationsData>) {
  if (yield* select(isInProgress())) return;
  yield* put(CharitiesActions.getCharities({ etag: yield* select(selectEtag()) }));
  resolve?.(yield* select(selectCharities()));
}

export const getCharitiesSaga = requestSaga(CharitiesActions, 'getCharities', getCharities, {
  isReloaded: true,
  etagSelector: selectEtag,
});

const fetchCampaign = endpointSagaCreator({
  endpoint: getCharitiesButtonDetailsApi,
  ...outcomesOf(CharitiesActions, 'getCharityButtonDetails'),
  success: ({ data }) => CharitiesActions.getCharityButtonDetailsSuccess(data),
});

export function* getCharityButtonDetailsSaga(action: ReturnType<typeof CharitiesActions.getCharityButtonDetails>) {
  if (yield* select(selectShouldShowDonationCampaign())) yield* call(fetchCampaign, action);
}

export const charitiesWatchers = () => [
  latest(CharitiesActions.getDonationsData, getDonationsData),
  latest(CharitiesActions.getCharities, getCharitiesSaga),
  latest(CharitiesActions.getCharityButtonDetails, getCharityButtonDetailsSaga),
];
