import type { ScanRecord } from '#/api/records/scan';
import { RECYCLING_GROUPS } from '#/core/constants';

/** A bag as the settings keep it, or as much of it as tells which one is meant. */
export type BagReference = { id?: string; type?: string };

type BagItem = Pick<ScanRecord, 'recycle_bag_type' | 'group_id'>;

/** The packages of one bag; the empty id means the user's own. */
export const getRecyclingListById = <Item extends BagItem>(items: Item[] = [], id = ''): Item[] =>
  items.filter(({ recycle_bag_type, group_id }) =>
    id ? group_id === id : recycle_bag_type === RECYCLING_GROUPS.PRIVATE,
  );

export const getCountRecyclingListById = (items?: BagItem[], id?: string): number =>
  getRecyclingListById(items, id).length;

/** The packages of the bag that a record describes; a record without fields means the user's own. */
export const getGroupedRecyclingList = <Item extends BagItem>(items: Item[] = [], bag: BagReference = {}): Item[] =>
  Object.keys(bag).length && bag.type !== RECYCLING_GROUPS.PRIVATE
    ? items.filter(({ group_id }) => group_id === bag.id)
    : getRecyclingListById(items);
