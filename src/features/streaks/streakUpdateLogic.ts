import { put, select } from 'typed-redux-saga';
import { normalizeUserStreak } from '#/api/grpc/normalizers';
import type { StreakPayload } from '#/api/proto/tobrin/gamification/v1/streak';
import { payloadOf, type StreamMessage } from '#/features/levels/StreamMessage';
import { hasAmounts, NO_REWARD } from '#/features/rewards/cardReward';
import { FloatingRewardActions } from '#/features/rewards/floatingRewardsSlice';
import { OverlayGamificationActions } from '#/features/rewards/overlayGamificationSlice';
import { pick } from '#/services/pick';
import { getStreakDailyImage, getStreakImage } from './streakPictures';
import { selectActiveStreaks } from './streaksSelectors';
import { StreaksActions, type StreakRecord } from './streaksSlice';

type Task = StreakRecord['tasks'][number];

const updatedFieldsOf = (task: Task) =>
  pick(
    task,
    'status',
    'achieveDate',
    'achieveDateRewards',
    'itemsAmount',
    'streakStartedAt',
    'streakExpireAt',
    'streakInRow',
  );

const isTreasureDay = ({ streakInRow, task }: Task) => {
  const interval = task?.extra?.rewardsAfterXTimes;
  return Boolean(interval) && streakInRow % interval! === 0;
};

/** The streaks with one of them moved on; that one is missing when the user doesn't have it. */
export function updateSteakViaStream(activeStreaks: StreakRecord[], payload: StreakPayload) {
  const update = normalizeUserStreak({ results: [payload] })[0]!;
  const found = activeStreaks.find(({ id }) => id === update.streakId);
  if (!found) return { streaks: activeStreaks };

  const updateFor = ({ taskId }: Task) => update.tasks.findLast((task) => task.taskId === taskId);
  const tasks = found.tasks.map((task) => ({ ...task, ...updatedFieldsOf(updateFor(task) ?? task) }));
  const streak = { ...found, status: update.status, tasks };

  const decisive = update.tasks.findLast(({ taskId }) => tasks.some((task) => task.taskId === taskId));
  return {
    streaks: activeStreaks.map((one) => (one === found ? streak : one)),
    streak,
    isTreasureDay: Boolean(decisive && isTreasureDay(decisive)),
    count: decisive?.streakInRow ?? 0,
  };
}

const DAILY = 'SCAN_DAILY';

/** Moves a streak on: every completed day earns a floating reward, and some of them a card with a treasure. */
export function* streakUpdateLogic(message: StreamMessage) {
  const payload = payloadOf(message, 'streakPayload');
  if (!payload) return;
  const {
    streaks,
    streak,
    count = 0,
    isTreasureDay,
  } = updateSteakViaStream(yield* select(selectActiveStreaks()), payload);
  yield* put(StreaksActions.updateStreaksData(streaks));
  if (!streak || message.action !== 'done') return;

  const { type = '', textType = '', textOverlayTitle } = streak.streak ?? {};
  const isDaily = type === DAILY;
  const icon = isDaily ? getStreakDailyImage(count, streak.status) : getStreakImage(streak, 'SUCCESS');
  const { expireDate, ...reward } = payload.reward ?? { ...NO_REWARD, expireDate: undefined };

  if (streak.status === 'SUCCESS') yield* put(FloatingRewardActions.addItem({ type: 'streak', icon, reward }));
  if (isTreasureDay) {
    const isAvailable = hasAmounts(reward);
    yield* put(
      OverlayGamificationActions.addItem({
        type,
        subtitle: textType,
        title: `${count} ${textOverlayTitle}`,
        icon,
        reward: { ...reward, ...(isDaily && { expireDate }), showTreasure: isAvailable, isAvailable },
      }),
    );
  }
}
