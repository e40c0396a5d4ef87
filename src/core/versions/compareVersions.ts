/**
 * Above 0 when `version` is later than `other`, 0 when both are the same. Only major, minor and patch count; where one
 * that decides is missing or no number the result is NaN, which is neither later, earlier nor the same.
 */
export function compareVersions(version: unknown, other: unknown): number {
  if (typeof version !== 'string' || typeof other !== 'string') return NaN;
  const pieces = version.split('.');
  const otherPieces = other.split('.');
  for (const place of [0, 1, 2]) {
    const difference = Number(pieces[place]) - Number(otherPieces[place]);
    if (difference !== 0) return difference;
  }
  return 0;
}
