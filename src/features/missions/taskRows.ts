import type { MissionTask } from '#/api/proto/tobrin/gamification/v1/mission';

export type TaskRow = { name: string; level: number; total: number };

export const taskRows = (tasks: MissionTask[] = []): TaskRow[] =>
  tasks.map(({ task, itemsAmount }) => ({ name: task?.title ?? '', level: itemsAmount, total: task?.value ?? 0 }));
