import type { Phase } from './phases';

/** Of a block that needs the answers to several fetches. */
export const jointPhase = (...phases: Phase[]): Phase =>
  (['awaited', 'failed'] as const).find((phase) => phases.includes(phase)) ?? 'ready';
