import type { ChallengeRecord } from '#/features/challenges/challengesSlice';

const USUAL = 4;

/** How many items a photo may show. A bound of 0 is none. */
export function amountRange({
  amountScreenMin,
  amountScreenMax,
}: Pick<ChallengeRecord, 'amountScreenMin' | 'amountScreenMax'>) {
  const min = Math.max(amountScreenMin, 1);
  const max = amountScreenMax > 0 ? Math.max(amountScreenMax, min) : Infinity;
  return { min, max, start: amountScreenMin > 0 ? min : Math.min(USUAL, max) };
}
