import type { Phase } from './phases';

/** Of a block that needs the answers to several fetches. After a failure the others may never be asked for. */
export const jointPhase = (...phases: Phase[]): Phase =>
  (['failed', 'awaited'] as const).find((phase) => phases.includes(phase)) ?? 'ready';
