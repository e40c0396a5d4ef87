import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { GpcCategory, ScanRecord } from '#/api/records/scan';
import type { Voucher } from '#/api/records/voucher';
import { TYPES } from '#/features/productCard/productIntents';

type Item = Pick<ScanRecord, 'addedPerson' | 'gpcCategory'>;

/** What the service suggests with the user's own packages, each reward once. */
export const getTargeting = (scans: Item[], userId: number): GpcCategory[] =>
  scans
    .flatMap(({ addedPerson, gpcCategory }) => (addedPerson === String(userId) && gpcCategory) || [])
    .filter(({ type, item_id }) => item_id && type !== TYPES.CHALLENGE)
    .filter(({ item_id }, index, all) => all.findIndex((first) => first.item_id === item_id) === index);

/** Leaves out the cashback that is known to be gone. */
export const filterExpiredData = (
  entries: GpcCategory[],
  cashbacks: Pick<Voucher, 'id'>[],
  next: NextPossibleRedeems,
) =>
  entries.filter(({ type, item_id = '' }) => {
    const { redeemsLeft, soldOut } = next[item_id] ?? {};
    return !(type === TYPES.CASHBACK && cashbacks.some(({ id }) => id === item_id) && !redeemsLeft && soldOut);
  });
