import { put, select } from 'typed-redux-saga';
import { selectPhase } from '#/core/store/phases';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { NO_REWARD } from '#/features/rewards/cardReward';
import {
  OVERLAY_ICON_MAP,
  OVERLAY_SUBTILE_MAP,
  OVERLAY_TEXT_MAP,
  OVERLAY_TITLE_MAP,
} from '#/features/rewards/overlayCardMaps';
import { OverlayGamificationActions } from '#/features/rewards/overlayGamificationSlice';
import { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { BrazeAnalyticService } from '#/services/marketing/BrazeAnalyticService';
import { selectRoot } from './levelsSelectors';
import { LevelsActions, type LevelsState } from './levelsSlice';
import { payloadOf, type StreamMessage } from './StreamMessage';

/** The level that this much XP reaches beyond the present one; none while the user stays where they are. */
function findLevelUp({ levels, currentLevel }: LevelsState, xp: number) {
  const current = levels.find(({ level }) => level === currentLevel);
  const next = levels.find(({ level }) => level === currentLevel + 1);
  if (!current || !next) return undefined;
  const { level, totalGoal } = current.totalGoal >= next.totalGoal ? current : next;
  return xp >= totalGoal ? { achievedLevel: level, achievedLevelTotalGoal: totalGoal } : undefined;
}

/** Takes over the user's XP and level, and congratulates on a new one. */
export function* levelsUpdateLogic(message: StreamMessage) {
  const payload = payloadOf(message, 'levelPayload');
  if (!payload) return;
  const { currentUserXp, currentLevel } = payload;
  const before = yield* select(selectRoot());
  // Nobody rises from a level that hasn't been told yet.
  const isKnown =
    before.currentLevel > 0 ||
    before.isStreamConnection ||
    (yield* select(selectPhase(LevelsActions.getUserGamificationState))) === 'ready';
  const levelUp = isKnown ? findLevelUp(before, currentUserXp) : undefined;

  yield* put(BalanceActions.setCurrentUserXp(currentUserXp));
  if (levelUp) {
    yield* put(LevelsActions.setLatestAchievedLevelUp({ ...levelUp, levelupOverlayShown: true }));
    yield* put(
      OverlayGamificationActions.addItem({
        type: 'level',
        subtitle: formatMessage(OVERLAY_SUBTILE_MAP.LEVEL),
        title: formatMessage(OVERLAY_TITLE_MAP.LEVEL, { value: currentLevel }),
        text: formatMessage(OVERLAY_TEXT_MAP.LEVEL),
        icon: OVERLAY_ICON_MAP.LEVEL,
        reward: { ...NO_REWARD, showTreasure: false, isAvailable: false },
      }),
    );
  }
  yield* put(LevelsActions.setGamificationUpdateStreamSuccess(message));

  if (levelUp) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.USER_LEVEL_UP, { ...levelUp, achievedAt: new Date() });
    MixpanelService.setUserProperty({ level: currentLevel });
    BrazeAnalyticService.setUserProperty('level', currentLevel);
  }
}
