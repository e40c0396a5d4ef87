import type { Level } from '#/api/proto/tobrin/gamification/v1/level';
import { percentOf } from '#/ui/progress/GoalBar';

export type LevelState = 'locked' | 'next' | 'current' | 'completed';

/** What the level `id` is to a user who stands on `currentLevel`. */
export function levelState(id: number, currentLevel: number): LevelState {
  if (id < currentLevel) return 'completed';
  if (id === currentLevel) return 'current';
  return id === currentLevel + 1 ? 'next' : 'locked';
}

export const nextLevelOf = (levels: Level[], currentLevel: number) =>
  levels.find(({ level }) => level === currentLevel + 1);

export function progressTo({ goal = 0, totalGoal }: Partial<Level> = {}, xp: number) {
  if (totalGoal === undefined) return { remaining: 0, percent: 0 };
  const remaining = Math.max(totalGoal - xp, 0);
  return { remaining, percent: percentOf(goal - remaining, goal) };
}
