import type { Level } from '#/api/proto/tobrin/gamification/v1/level';

const TYPES = ['normalC', 'straight', 'flippedC', 'straight'] as const;

export type Segment = Level & { id: number; type: (typeof TYPES)[number]; flipped: boolean; currentLevel: number };

export const segmentTypeOf = (level: number) => TYPES[(level + 1) % TYPES.length] ?? 'straight';

/** The road turns by the level's number, whichever level the list begins with. */
export const generateSegmentsFromLevels = (levels: Level[] | undefined, currentLevel: number): Segment[] =>
  (levels ?? []).map((record) => ({
    id: record.level,
    type: segmentTypeOf(record.level),
    flipped: record.level % 4 === 0,
    currentLevel,
    ...record,
  }));

const MARGINS: Partial<Record<string, number>> = { normalC: -240, flippedC: 240 };

/** The left margin of a level's button, which moves it half as far from the middle. */
export const createLevelPath = (type: string) => MARGINS[type] ?? 0;

/** How many rows down the road opens. From the higher levels on, it keeps the user's own in view on a small phone too. */
export const initialRow = (currentLevel: number) =>
  Math.max(currentLevel / (currentLevel > 3 ? 1.5 : 5), currentLevel - 2.5);
