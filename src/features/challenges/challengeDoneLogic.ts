import { put, select } from 'typed-redux-saga';
import { normalizeChallenge } from '#/api/grpc/normalizers';
import type { ChallengePayload } from '#/api/proto/tobrin/gamification/v1/challenge';
import { AppActions } from '#/core/app/appSlice';
import { SCANNER_STREAM_TYPES } from '#/core/constants';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { payloadOf, type StreamMessage } from '#/features/levels/StreamMessage';
import { hasAmounts, NO_REWARD } from '#/features/rewards/cardReward';
import { OVERLAY_ICON_MAP, OVERLAY_SUBTILE_MAP } from '#/features/rewards/overlayCardMaps';
import { OverlayGamificationActions } from '#/features/rewards/overlayGamificationSlice';
import { selectReceiptLoadingState } from '#/features/stations/stationSelectors';
import { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

function* congratulate(challenge: ChallengePayload) {
  const { name, image, unlockExtraDescription, reward = NO_REWARD } = challenge;
  const { xp, points, connectedPoints, cash, cashFloat, tickets } = reward;
  yield* put(
    OverlayGamificationActions.addItem({
      type: 'scan_challenge',
      subtitle: formatMessage(OVERLAY_SUBTILE_MAP.CHALLENGE),
      title: name,
      text: unlockExtraDescription,
      icon: image?.source || OVERLAY_ICON_MAP.CHALLENGE,
      reward: {
        xp,
        points,
        connectedPoints,
        cash,
        cashFloat,
        tickets,
        showTreasure: false,
        isAvailable: hasAmounts(reward),
      },
    }),
  );
  const { systemId, trophyType, brandId, extraInfo } = challenge;
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.TROPHIES_TROPHY_UNLOCKED, {
    data: { id: systemId, title: name, level: extraInfo?.level, type: trophyType, brandId, challenge },
  });
}

/**
 * Announces the challenges that an action of the user has begun, and congratulates on those that are completed. The
 * lists follow, for a review or another phone may have brought the news.
 */
export function* challengeDoneLogic(message: StreamMessage) {
  if (!Object.hasOwn(SCANNER_STREAM_TYPES, message.action)) return;
  const challenges = payloadOf(message, 'challengesPayload')?.challengePayload ?? [];
  // A drop-off asks for them by itself, once its receipt is there.
  const isReceiptAwaited = Boolean(yield* select(selectReceiptLoadingState()));
  if (challenges.length && !isReceiptAwaited) yield* put(AppActions.refetch(['getChallenges']));
  for (const challenge of challenges) {
    const status = challenge.extraInfo?.challengeStatus;
    if (status === 'PENDING' && challenge.itemsAmount === 1) {
      yield* put(LevelsActions.addStreamChallengesData([normalizeChallenge(challenge)]));
    }
    if (status === 'SUCCESS') yield* congratulate(challenge);
  }
}
