import { put, select } from 'typed-redux-saga';
import { outdate } from '#/api/rest/sendInOrder';
import type { RootState } from '#/app/reducers';
import type { KeptAnswer } from '#/app/start/refetch';
import { selectIsShowLottery, selectIsShowMissions, selectIsShowStreaks } from '#/core/appInfo/accessLevels';
import type { Workflow } from '#/core/workflow/watch';
import { selectRoot as selectBalance } from '#/features/balance/balanceSelectors';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { challengeDoneLogic } from '#/features/challenges/challengeDoneLogic';
import { lotteryUpdateLogic } from '#/features/challenges/lotteryUpdateLogic';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { missionUpdateLogic } from '#/features/missions/missionUpdateLogic';
import { refreshBagSilently } from '#/features/scanner/refreshBagSilently';
import { streakUpdateLogic } from '#/features/streaks/streakUpdateLogic';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import type { LevelsActions } from './levelsSlice';
import { levelsUpdateLogic } from './levelsUpdateLogic';
import { payloadOf, type StreamMessage } from './StreamMessage';

function* balanceUpdateLogic(message: StreamMessage) {
  const balance = payloadOf(message, 'balancePayload');
  if (!balance) return;
  const { co2: lastCo2, pendingCO2 } = yield* select(selectBalance());
  yield* put(BalanceActions.setBalanceData(balance));
  const { totalXp: xp, totalCash: cash, totalPoints: points, totalCo2: co2 } = balance;
  MixpanelService.setUserProperty({ xp, cash, points, co2 });
  // Only a drop-off saves CO2, and it may be that of somebody who shares the bag.
  if (co2 !== lastCo2 || balance.totalPendingCo2 !== pendingCO2) yield* refreshBagSilently();
}

export function* treasureUpdateLogic(message: StreamMessage) {
  const treasure = payloadOf(message, 'treasurePayload')?.treasures;
  if (treasure) yield* put(MissionsActions.setTreasureClaimedOverlay({ showTreasureClaimedOverlay: true, treasure }));
}

type Update = {
  apply: (message: StreamMessage) => Workflow;
  /** The endpoints that read the same. */
  tells?: KeptAnswer[];
  /** The users who take part; everybody when absent. */
  selectIsOn?: () => (state: RootState) => boolean;
};

/** By the type of their messages. */
const updates = new Map<string, Update>(
  Object.entries({
    level: { apply: levelsUpdateLogic, tells: ['getBalance', 'getUserGamificationState'] },
    mission: { apply: missionUpdateLogic, tells: ['getUserActiveMission'], selectIsOn: selectIsShowMissions },
    streak: { apply: streakUpdateLogic, tells: ['getUserStreaks'], selectIsOn: selectIsShowStreaks },
    lottery: { apply: lotteryUpdateLogic, tells: ['getLotteries'], selectIsOn: selectIsShowLottery },
    challenges: { apply: challengeDoneLogic },
    balance: { apply: balanceUpdateLogic, tells: ['getBalance'] },
    treasure: { apply: treasureUpdateLogic },
  }),
);

/**
 * Brings a message of the update stream to the features that it is about. No step waits for anything outside the
 * store, so each message is applied whole before the next one comes.
 */
export function* getGamificationUpdateStreamSuccessSaga({
  data,
}: ReturnType<typeof LevelsActions.getGamificationUpdateStreamSuccess>) {
  const { action, payload: streamData, type } = data;
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.GAMIFICATION_STREAM_DATA, { streamData, action, type });

  const { apply, tells = [], selectIsOn } = updates.get(type) ?? {};
  outdate(...tells);
  if (!apply || (selectIsOn && !(yield* select(selectIsOn())))) return;
  yield* apply(data);
}
