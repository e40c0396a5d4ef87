import { put, select } from 'typed-redux-saga';
import {
  getTrophyStatusApi,
  imageChallenageImageUploadApi,
  likeHideTrophyApi,
  redeemTrophyPrizeApi,
  unlockTrophyApi,
  validateTrophyApi,
} from '#/api/rest/endpoints';
import type { ChallengePhotoResult } from '#/api/records/trophy';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { selectEmail, selectId } from '#/core/user/userSelectors';
import { every, inTurn, latest } from '#/core/workflow/watch';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { TrophiesActions } from './trophiesSlice';

export const getTrophyStatusSaga = serving(TrophiesActions, 'getTrophyStatus', function* (data) {
  const { result: status } = yield* request(getTrophyStatusApi, data);
  yield* put(TrophiesActions.getTrophyStatusSuccess({ data: status, achievementId: data.achievementId }));
  return status;
});

export const validateTrophySaga = serving(TrophiesActions, 'validateTrophy', function* ({ item, deviceUID }) {
  yield* request(validateTrophyApi, { achievementId: item.achievementId, deviceUID });
  yield* put(TrophiesActions.validateTrophySuccess({ data: true }));
  return true;
});

const MARKS = {
  like: { event: ANALYTICS_EVENTS.CHALLENGES_CLICK_LIKE_UNLIKE, set: 'favourite', unset: 'unfavourite' },
  hide: { event: ANALYTICS_EVENTS.CHALLENGES_CLICK_HIDE_UNHIDE, set: 'hide', unset: 'unhide' },
};

export const likeHideTrophySaga = serving(TrophiesActions, 'likeHideTrophy', function* (data) {
  const { challengeId, action, prevState } = data;
  const { event, set, unset } = MARKS[action];
  const status = prevState ? unset : set;
  // The service is only told to flip the mark.
  yield* request(likeHideTrophyApi, { challengeId, action, fingerprint: status });
  void AnalyticsService.sendEvent(event, { userId: yield* select(selectId()), challengeId, status });
});

/** What the service has answered to photos whose packages it has refused: the next try sends only those. */
const answers = new WeakMap<object, ChallengePhotoResult>();

const sendPhoto = serving(TrophiesActions, 'setImageChallengeImage', function* (data) {
  const { achievementId, img, deviceUID, itemsCount = 1 } = data;
  const known = answers.get(img);
  if (known) return known;
  const file = { name: achievementId, base64: img.base64 };
  const fields = { deviceUID, items_count: String(itemsCount) };
  return (yield* request(imageChallenageImageUploadApi, { achievementId }, { file, fields })).result ?? {};
});

type ChallengePhoto = ReturnType<typeof TrophiesActions.setImageChallengeImage>;

/** Where packages are to be recycled, their scan answers the caller. */
export function* imageChallengeRegImageSaga({ data, resolve, reject }: ChallengePhoto) {
  const { img, itemsCount = 1 } = data;
  const result = yield* sendPhoto({ data, reject });
  if (!result) return;
  const code = result.listOfValidCodes?.[0];
  if (!result.needsRecycling || !code) return resolve?.(result);
  const items = Array.from({ length: itemsCount }, () => ({ code, code_type: 'mixed' }));
  const packages = { items, type: 'barcodes', code_type: 'mixed', isImageRecycling: true } as const;
  answers.set(img, result);
  const end = () => {
    answers.delete(img);
    resolve?.(result);
  };
  yield* put(ScannerActions2.scan(packages, end, reject));
}

export const unlockTrophySaga = serving(TrophiesActions, 'unlockTrophy', function* ({ id, brand_id: brandId }) {
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_UNLOCK_CHALLENGE, { id, brandId });
  yield* request(unlockTrophyApi, { brandId });
  yield* put(TrophiesActions.setIsRedDotOnProfileTab(true));
  yield* put(TrophiesActions.unlockTrophySuccess());
});

export const redeemTrophyPrizeSaga = serving(TrophiesActions, 'redeemTrophyPrize', function* (data) {
  const { item, deviceUID, redemptionDataFields = [], firstName, lastName } = data;
  const details = {
    first_name: firstName,
    last_name: lastName,
    email: yield* select(selectEmail()),
    country: yield* select(selectAppCountry()),
  };
  const dataFields = Object.fromEntries(
    Object.entries(details).filter(([name]) => redemptionDataFields.includes(name)),
  );
  yield* request(redeemTrophyPrizeApi, { achievementId: item.id, deviceUID, dataFields });
  yield* put(TrophiesActions.redeemTrophyPrizeSuccess(true));
  return true;
});

export const trophyWatchers = () => [
  latest(TrophiesActions.getTrophyStatus, getTrophyStatusSaga),
  inTurn(TrophiesActions.validateTrophy, validateTrophySaga),
  // Each request flips a mark, so each needs its own answer.
  every(TrophiesActions.likeHideTrophy, likeHideTrophySaga),
  inTurn(TrophiesActions.setImageChallengeImage, imageChallengeRegImageSaga),
  inTurn(TrophiesActions.unlockTrophy, unlockTrophySaga),
  inTurn(TrophiesActions.redeemTrophyPrize, redeemTrophyPrizeSaga),
];
