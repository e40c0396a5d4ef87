import type { DrawInSight } from './types';

/** A phone draws nothing ahead. */
export const drawInSight: DrawInSight = () => undefined;
