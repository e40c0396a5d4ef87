import { useLastGiven } from './useLastGiven';

/** The list or, while it is empty, the last one that wasn't. */
export const useKeptList = <Item>(list: Item[]) => useLastGiven(list.length ? list : undefined) ?? list;
