import type { EntityAccessRule } from '#/core/entityAccess/checkEntityAccess';

export type ServedRules = ({ data?: EntityAccessRule } | null)[] | null;

/** The access rules of a voucher or brand; none when it is for everybody. */
export const entityRules = (entries: ServedRules | undefined): EntityAccessRule[] | undefined =>
  entries?.flatMap((entry) => entry?.data ?? []);
