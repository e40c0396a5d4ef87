import type { TextParts } from './types';

/** Nobody else writes on a phone's screen. */
export const textParts: TextParts = (children) => children;
