import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { JOURNEY_TABS } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { CHALLENGES_HISTORY, JOURNEY, JOURNEY_STACK, TROPHY_DETAILS } from '#/core/routes';
import { outcomesOf } from '#/core/store/requestActions';
import type { Workflow } from '#/core/workflow/watch';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { selectChallengesAndLotteries } from '#/features/challenges/combinedSelectors';
import { selectLotteriesHistory } from '#/features/challenges/lotteriesSelectors';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { TrophiesActions } from '#/features/challenges/trophiesSlice';
import { deviceInfo } from '#/services/deviceInfo';
import type { RouteParams } from '../RouteParams';
import { waitForOutcome, type Outcomes } from './waitForOutcome';

/** Looks in a list, which is fetched when it lacks the item. Nothing comes back when the fetch doesn't end. */
function* find<Item extends { id: string }>(
  list: () => (state: RootState) => Item[],
  request: Action,
  ends: Outcomes,
  id: string,
): Workflow<{ item?: Item } | undefined> {
  const look = () => select((state: RootState) => list()(state).find((one) => one.id === id));
  const item = yield* look();
  if (item) return { item };
  yield* put(request);
  if (!(yield* call(waitForOutcome, ends))) return undefined;
  return { item: yield* look() };
}

const show = (item: RouteParams[typeof TROPHY_DETAILS]['item']) =>
  navigateAnotherStackWithParams(JOURNEY_STACK, TROPHY_DETAILS, { item, isChallenge: true });
const showChallenges = () =>
  navigateAnotherStackWithParams(JOURNEY_STACK, JOURNEY, { activeTab: JOURNEY_TABS.CHALLENGES });

export function* openChallenge(id: string) {
  const found = yield* find(
    selectChallengesAndLotteries,
    ChallengeActions.getChallenges(),
    outcomesOf(ChallengeActions, 'getChallenges'),
    id,
  );
  if (!found) return;
  if (!found.item) return showChallenges();
  show(found.item);
  if ('isChallenge' in found.item) {
    yield* put(TrophiesActions.getTrophyStatus({ achievementId: id, deviceUID: deviceInfo.deviceUID }));
  }
}

export function* openLottery(id: string) {
  const found = yield* find(
    selectChallengesAndLotteries,
    LotteryActions.getActiveLotteries(),
    outcomesOf(LotteryActions, 'getActiveLotteries'),
    id,
  );
  if (found?.item) show(found.item);
  else if (found) showChallenges();
}

export function* openPastLottery(id: string) {
  const found = yield* find(
    selectLotteriesHistory,
    LotteryActions.getLotteriesHistory({ page: 1, limit: 1000 }),
    outcomesOf(LotteryActions, 'getLotteriesHistory'),
    id,
  );
  if (!found) return;
  if (found.item) navigateAnotherStackWithParams(JOURNEY_STACK, TROPHY_DETAILS, { item: found.item });
  else navigateAnotherStackWithParams(JOURNEY_STACK, CHALLENGES_HISTORY);
}
