import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { MissionTask } from '#/api/proto/tobrin/gamification/v1/mission';
import { useSelect } from '#/core/store/useSelect';
import { selectStreamChallengesData } from '#/features/levels/levelsSelectors';
import { LevelsActions, type LevelsState } from '#/features/levels/levelsSlice';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { selectFinishedTasks } from '../../rewardsSelectors';

export type BegunChallenge = LevelsState['streamChallengesData'][number];

type ToastItem = { key: string; item: BegunChallenge } | { key: string; task: MissionTask };

/** Takes over what waits in the store to be announced. Later news of a thing replaces the earlier. */
export function useToasts() {
  const dispatch = useDispatch();
  const items = useSelect(selectStreamChallengesData);
  const tasks = useSelect(selectFinishedTasks);
  const [toasts, setToasts] = useState<ToastItem[]>([]);
  const [taken, setTaken] = useState<{ items?: BegunChallenge[]; tasks?: MissionTask[] }>({});

  if (taken.items !== items || taken.tasks !== tasks) {
    const news: ToastItem[] = [
      ...(taken.items === items ? [] : items).map((item) => ({ key: `item ${item.id}`, item })),
      ...(taken.tasks === tasks ? [] : tasks).map((task) => ({ key: `task ${task.taskId}`, task })),
    ];
    setTaken({ items, tasks });
    setToasts([...new Map([...toasts, ...news].map((one) => [one.key, one])).values()]);
  }

  useEffect(() => {
    if (items.length) dispatch(LevelsActions.resetStreamChallengesData());
  }, [dispatch, items]);
  useEffect(() => {
    if (tasks.length) dispatch(MissionsActions.updateTaskNotification([]));
  }, [dispatch, tasks]);

  return { toasts, remove: (gone: string) => setToasts((all) => all.filter(({ key }) => key !== gone)) };
}
