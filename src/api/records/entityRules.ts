import type { EntityAccessRule } from '#/core/entityAccess/checkEntityAccess';
import { asList, type ServedList } from './lists';

export type ServedRules = ServedList<{ data?: EntityAccessRule } | null>;

/** The access rules of a voucher or brand; none when it is for everybody. */
export const entityRules = (entries: ServedRules): EntityAccessRule[] =>
  asList(entries).flatMap((entry) => entry?.data ?? []);
