/** For keys that come from others: "constructor" must not find anything. */
export const lookupTable = <Entry>(entries: Record<string, Entry>): Partial<Record<string, Entry>> =>
  Object.assign(Object.create(null), entries);
