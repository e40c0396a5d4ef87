import { call, put, select } from 'typed-redux-saga';
import { ask } from '#/api/rest/ask';
import {
  getTrophyStatusApi,
  imageChallenageImageUploadApi,
  likeHideTrophyApi,
  redeemTrophyPrizeApi,
  unlockTrophyApi,
  validateTrophyApi,
} from '#/api/rest/endpoints';
import { endWithFailure } from '#/api/rest/endWithFailure';
import { Refusal } from '#/api/rest/Refusal';
import { sendUpload } from '#/api/rest/sendUpload';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { IMAGE_RECYCLING } from '#/core/constants';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import type { Reject } from '#/core/store/fetchState';
import { selectEmail, selectId } from '#/core/user/userSelectors';
import { every, latest, leading } from '#/core/workflow/watch';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { openFirstStep } from '#/features/imageChallenge/steps';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { ChallengeActions } from './challengesSlice';
import { TrophiesActions, type PhotoResult, type TrophyStatus } from './trophiesSlice';

type RequestName =
  | 'getTrophyStatus'
  | 'validateTrophy'
  | 'likeHideTrophy'
  | 'setImageChallengeImage'
  | 'unlockTrophy'
  | 'redeemTrophyPrize';
type Request<Name extends RequestName> = ReturnType<(typeof TrophiesActions)[Name]>;

const fail = (name: RequestName, err: unknown, reject?: Reject) =>
  call(endWithFailure, {
    err,
    failAction: TrophiesActions[`${name}Fail`],
    errorAction: TrophiesActions[`${name}Error`],
    reject,
    extraInfo: { module: `${name}Saga` },
  });

export function* getTrophyStatusSaga({ data, resolve, reject }: Request<'getTrophyStatus'>) {
  try {
    const { result } = yield* ask(getTrophyStatusApi, data);
    const status = result as TrophyStatus;
    yield* put(TrophiesActions.getTrophyStatusSuccess({ data: status, achievementId: data.achievementId }));
    resolve?.(status);
    return status;
  } catch (err) {
    yield* fail('getTrophyStatus', err, reject);
    return false;
  }
}

export function* validateTrophySaga({ data: { item, deviceUID }, resolve, reject }: Request<'validateTrophy'>) {
  const origin = yield* select(selectActiveRouteName());
  try {
    yield* ask(validateTrophyApi, { achievementId: item.achievementId, deviceUID });
  } catch (err) {
    yield* fail('validateTrophy', err, reject);
    return;
  }
  yield* put(TrophiesActions.validateTrophySuccess({ data: true }));
  resolve?.(true);
  const hasLeft = origin !== (yield* select(selectActiveRouteName()));
  if (item.trophyType === IMAGE_RECYCLING && !hasLeft) openFirstStep(item);
}

const MARKS = {
  like: { event: ANALYTICS_EVENTS.CHALLENGES_CLICK_LIKE_UNLIKE, set: 'favourite', unset: 'unfavourite' },
  hide: { event: ANALYTICS_EVENTS.CHALLENGES_CLICK_HIDE_UNHIDE, set: 'hide', unset: 'unhide' },
};

export function* likeHideTrophySaga({ data, resolve, reject }: Request<'likeHideTrophy'>) {
  const { challengeId, action, prevState } = data;
  try {
    yield* ask(likeHideTrophyApi, { challengeId, action });
  } catch (err) {
    yield* fail('likeHideTrophy', err, reject);
    return;
  }
  const { event, set, unset } = MARKS[action];
  const userId = yield* select(selectId());
  void AnalyticsService.sendEvent(event, { userId, challengeId, status: prevState ? unset : set });
  resolve?.(undefined);
}

export function* imageChallengeRegImageSaga({ data, resolve, reject }: Request<'setImageChallengeImage'>) {
  const { achievementId, img, deviceUID, itemsCount = 1 } = data;
  try {
    const answer = yield* sendUpload<PhotoResult>({
      endpoint: imageChallenageImageUploadApi,
      params: { achievementId },
      file: { name: achievementId, base64: img.base64 },
      fields: { deviceUID, items_count: String(itemsCount) },
    });
    if (!answer.success) throw new Refusal(answer.extra_info);

    const result = answer.result ?? {};
    const code = result.listOfValidCodes?.[0];
    if (result.needsRecycling && code) {
      const items = Array.from({ length: itemsCount }, () => ({ code, code_type: 'mixed' }));
      yield* put(ScannerActions2.scan({ items, type: 'barcodes', code_type: 'mixed', isImageRecycling: true }));
    }
    yield* put(BalanceActions.refresh());
    resolve?.(result);
  } catch (err) {
    yield* fail('setImageChallengeImage', err, reject);
  }
}

export function* unlockTrophySaga({ data: { id, brand_id: brandId }, resolve, reject }: Request<'unlockTrophy'>) {
  try {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_UNLOCK_CHALLENGE, { id, brandId });
    yield* ask(unlockTrophyApi, { brandId });
    yield* put(TrophiesActions.setIsRedDotOnProfileTab(true));
    yield* put(TrophiesActions.unlockTrophySuccess());
    yield* put(ChallengeActions.getChallenges());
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
    yield* ask(redeemTrophyPrizeApi, { achievementId: item.id, deviceUID, dataFields });
    yield* put(TrophiesActions.redeemTrophyPrizeSuccess(true));
    resolve?.(true);
  } catch (err) {
    yield* fail('redeemTrophyPrize', err, reject);
  }
}

export const trophyWatchers = () => [
  latest(TrophiesActions.getTrophyStatus, getTrophyStatusSaga),
  latest(TrophiesActions.validateTrophy, validateTrophySaga),
  // Each request flips a mark, so each needs its own answer.
  every(TrophiesActions.likeHideTrophy, likeHideTrophySaga),
  leading(TrophiesActions.setImageChallengeImage, imageChallengeRegImageSaga),
  latest(TrophiesActions.unlockTrophy, unlockTrophySaga),
  leading(TrophiesActions.redeemTrophyPrize, redeemTrophyPrizeSaga),
];
