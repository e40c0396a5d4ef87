import { call, put, select } from 'typed-redux-saga';
import {
  getTrophyStatusApi,
  imageChallenageImageUploadApi,
  likeHideTrophyApi,
  redeemTrophyPrizeApi,
  unlockTrophyApi,
  validateTrophyApi,
} from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import type { PhotoResult } from '#/api/records/trophy';
import { request } from '#/api/rest/request';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import type { Reject } from '#/core/store/fetchState';
import { selectEmail, selectId } from '#/core/user/userSelectors';
import { every, inTurn, latest } from '#/core/workflow/watch';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { TrophiesActions } from './trophiesSlice';

type RequestName =
  | 'getTrophyStatus'
  | 'validateTrophy'
  | 'likeHideTrophy'
  | 'setImageChallengeImage'
  | 'unlockTrophy'
  | 'redeemTrophyPrize';
type Request<Name extends RequestName> = ReturnType<(typeof TrophiesActions)[Name]>;

const fail = (name: RequestName, err: unknown, reject?: Reject) =>
  call(handleError, {
    err,
    failAction: TrophiesActions[`${name}Fail`],
    errorAction: TrophiesActions[`${name}Error`],
    reject,
    extraInfo: { module: `${name}Saga` },
  });

export function* getTrophyStatusSaga({ data, resolve, reject }: Request<'getTrophyStatus'>) {
  try {
    const { result: status } = yield* request(getTrophyStatusApi, data);
    yield* put(TrophiesActions.getTrophyStatusSuccess({ data: status, achievementId: data.achievementId }));
    resolve?.(status);
    return status;
  } catch (err) {
    yield* fail('getTrophyStatus', err, reject);
    return false;
  }
}

export function* validateTrophySaga({ data: { item, deviceUID }, resolve, reject }: Request<'validateTrophy'>) {
  try {
    yield* request(validateTrophyApi, { achievementId: item.achievementId, deviceUID });
  } catch (err) {
    yield* fail('validateTrophy', err, reject);
    return;
  }
  yield* put(TrophiesActions.validateTrophySuccess({ data: true }));
  resolve?.(true);
}

const MARKS = {
  like: { event: ANALYTICS_EVENTS.CHALLENGES_CLICK_LIKE_UNLIKE, set: 'favourite', unset: 'unfavourite' },
  hide: { event: ANALYTICS_EVENTS.CHALLENGES_CLICK_HIDE_UNHIDE, set: 'hide', unset: 'unhide' },
};

export function* likeHideTrophySaga({ data, resolve, reject }: Request<'likeHideTrophy'>) {
  const { challengeId, action, prevState } = data;
  const { event, set, unset } = MARKS[action];
  const status = prevState ? unset : set;
  try {
    // The service is only told to flip the mark.
    yield* request(likeHideTrophyApi, { challengeId, action, effect: status });
  } catch (err) {
    yield* fail('likeHideTrophy', err, reject);
    return;
  }
  const userId = yield* select(selectId());
  void AnalyticsService.sendEvent(event, { userId, challengeId, status });
  resolve?.(undefined);
}

/** What the service has answered to photos whose packages it has refused: the next try sends only those. */
const answers = new WeakMap<object, PhotoResult>();

export function* imageChallengeRegImageSaga({ data, resolve, reject }: Request<'setImageChallengeImage'>) {
  const { achievementId, img, deviceUID, itemsCount = 1 } = data;
  try {
    let result = answers.get(img);
    if (!result) {
      const file = { name: achievementId, base64: img.base64 };
      const fields = { deviceUID, items_count: String(itemsCount) };
      result = (yield* request(imageChallenageImageUploadApi, { achievementId }, { file, fields })).result ?? {};
    }
    const code = result.listOfValidCodes?.[0];
    if (result.needsRecycling && code) {
      const items = Array.from({ length: itemsCount }, () => ({ code, code_type: 'mixed' }));
      const packages = { items, type: 'barcodes', code_type: 'mixed', isImageRecycling: true } as const;
      answers.set(img, result);
      const end = () => {
        answers.delete(img);
        resolve?.(result);
      };
      yield* put(ScannerActions2.scan(packages, end, reject));
    } else resolve?.(result);
  } catch (err) {
    yield* fail('setImageChallengeImage', err, reject);
  }
}

export function* unlockTrophySaga({ data: { id, brand_id: brandId }, resolve, reject }: Request<'unlockTrophy'>) {
  try {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_UNLOCK_CHALLENGE, { id, brandId });
    yield* request(unlockTrophyApi, { brandId });
    yield* put(TrophiesActions.setIsRedDotOnProfileTab(true));
    yield* put(TrophiesActions.unlockTrophySuccess());
    resolve?.(undefined);
  } catch (err) {
    yield* fail('unlockTrophy', err, reject);
  }
}

export function* redeemTrophyPrizeSaga({ data, resolve, reject }: Request<'redeemTrophyPrize'>) {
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
  try {
    yield* request(redeemTrophyPrizeApi, { achievementId: item.id, deviceUID, dataFields });
    yield* put(TrophiesActions.redeemTrophyPrizeSuccess(true));
    resolve?.(true);
  } catch (err) {
    yield* fail('redeemTrophyPrize', err, reject);
  }
}

export const trophyWatchers = () => [
  latest(TrophiesActions.getTrophyStatus, getTrophyStatusSaga),
  inTurn(TrophiesActions.validateTrophy, validateTrophySaga),
  // Each request flips a mark, so each needs its own answer.
  every(TrophiesActions.likeHideTrophy, likeHideTrophySaga),
  inTurn(TrophiesActions.setImageChallengeImage, imageChallengeRegImageSaga),
  inTurn(TrophiesActions.unlockTrophy, unlockTrophySaga),
  inTurn(TrophiesActions.redeemTrophyPrize, redeemTrophyPrizeSaga),
];
