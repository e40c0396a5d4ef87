import { useState } from 'react';
import { useHasBeen } from './useHasBeen';

type Identified = { id?: string; _id?: string };

/**
 * The record that a screen was opened with, as its list has it now; nothing once it has left the list. Until that is
 * fetched again the opened record holds, which may be ahead of it.
 */
export function useCurrentRecord<Item extends Identified>(opened: Item | undefined, list: Item[]): Item | undefined {
  const [olderList] = useState(list);
  const listed = list.find(({ id, _id }) => id === opened?.id && _id === opened?._id);
  const wasListed = useHasBeen(Boolean(listed));
  return list === olderList || !wasListed ? opened : listed;
}
