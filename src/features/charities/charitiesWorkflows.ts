import { call, put, select } from 'typed-redux-saga';
import { getCharities, getCharitiesButtonDetailsApi } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { handleError } from '#/api/rest/handleError';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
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

export const getCharitiesSaga = endpointSagaCreator({
  endpoint: getCharities,
  success: CharitiesActions.getCharitiesSuccess,
  fail: CharitiesActions.getCharitiesFail,
  error: CharitiesActions.getCharitiesError,
  reloadAction: CharitiesActions.getDonationsData,
  etagSelector: selectEtag,
});

export function* getCharityButtonDetailsSaga({
  resolve,
  reject,
}: ReturnType<typeof CharitiesActions.getCharityButtonDetails>) {
  if (!(yield* select(selectShouldShowDonationCampaign()))) return;
  try {
    yield* call(waitForRenewal);
    const { body } = yield* call(async () => getCharitiesButtonDetailsApi());
    if (body.success) {
      yield* put(CharitiesActions.getCharityButtonDetailsSuccess(body.result));
      resolve?.(undefined);
    } else {
      yield* put(CharitiesActions.getCharityButtonDetailsFail());
      reject?.(undefined);
    }
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: CharitiesActions.getCharityButtonDetailsFail,
      errorAction: CharitiesActions.getCharityButtonDetailsError,
      reject,
      extraInfo: { module: 'getCharityButtonDetailsSaga' },
    });
  }
}

export const charitiesWatchers = () => [
  latest(CharitiesActions.getDonationsData, getDonationsData),
  latest(CharitiesActions.getCharities, getCharitiesSaga),
  latest(CharitiesActions.getCharityButtonDetails, getCharityButtonDetailsSaga),
];
