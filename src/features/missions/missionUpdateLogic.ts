import { put, select } from 'typed-redux-saga';
import type { ActiveMission, MissionPayload, MissionTask } from '#/api/proto/tobrin/gamification/v1/mission';
import { payloadOf, type StreamMessage } from '#/features/levels/StreamMessage';
import { hasAmounts, NO_REWARD } from '#/features/rewards/cardReward';
import { OVERLAY_ICON_MAP, OVERLAY_SUBTILE_MAP, OVERLAY_TITLE_MAP } from '#/features/rewards/overlayCardMaps';
import { OverlayGamificationActions, type OverlayCardReward } from '#/features/rewards/overlayGamificationSlice';
import { formatMessage } from '#/i18n/messages';
import { selectActiveMission } from './missionsSelectors';
import { MissionsActions, type MissionsState } from './missionsSlice';

/** The mission with its new status and progress, and the tasks that have moved. */
export function updateMission(mission: MissionsState['activeMission'], { status, tasks: updates }: MissionPayload) {
  const changedTasks: MissionTask[] = [];
  const tasks = mission?.tasks?.map((task) => {
    const update = updates.find(({ taskId }) => taskId === task.taskId);
    if (!update || (update.status === task.status && update.itemsAmount === task.itemsAmount)) return task;
    const changed = { ...task, status: update.status, itemsAmount: update.itemsAmount };
    changedTasks.push(changed);
    return changed;
  });
  return { mission: { ...mission, status, ...(tasks && { tasks }) }, changedTasks };
}

const cardReward = (reward: Omit<OverlayCardReward, 'showTreasure' | 'isAvailable'>): OverlayCardReward => {
  const isAvailable = hasAmounts(reward) || Boolean(reward.tickets);
  return { ...reward, showTreasure: isAvailable, isAvailable };
};

/** Of a mission that could not be fetched, the number isn't known. */
const cardWords = ({ missionCounter }: Partial<ActiveMission>) =>
  missionCounter
    ? {
        subtitle: formatMessage(OVERLAY_SUBTILE_MAP.MISSION),
        title: formatMessage(OVERLAY_TITLE_MAP.MISSION, { value: missionCounter }),
      }
    : { subtitle: '', title: formatMessage(OVERLAY_SUBTILE_MAP.MISSION) };

/** Moves the active mission on; a completed one is celebrated and makes room for the next. */
export function* missionUpdateLogic(message: StreamMessage) {
  const payload = payloadOf(message, 'missionPayload');
  if (!payload) return;
  const { mission, changedTasks } = updateMission(yield* select(selectActiveMission()), payload);
  yield* put(MissionsActions.updateMissionsData(mission));
  const isDone = message.action === 'done';
  // The mission's card tells of its last tasks, too.
  yield* put(MissionsActions.updateTaskNotification(isDone ? [] : changedTasks));

  if (isDone) {
    yield* put(MissionsActions.setMissionDone(true));
    yield* put(
      OverlayGamificationActions.addItem({
        type: 'mission',
        ...cardWords(mission),
        icon: OVERLAY_ICON_MAP.MISSION,
        reward: cardReward(payload.reward ?? NO_REWARD),
      }),
    );
    yield* put(MissionsActions.getActiveMissions());
  }
  yield* put(MissionsActions.setGamificationUpdateStreamSuccess(message));
}
