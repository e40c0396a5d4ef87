/** The service sends null for a list, or leaves it out, when it has nothing to put in. */
export type ServedList<Item> = Item[] | null | undefined;

/**
 * For the few fields in which null says something else than absence. Of a null, the service's answer has kept the name
 * of the field alone.
 */
export const orNull = <Fields extends object, Name extends keyof Fields>(fields: Fields, name: Name) =>
  fields[name] ?? (name in fields ? null : undefined);

/** A record as the service sends it: the named lists may be null or missing. */
export type Served<Sound, Name extends keyof Sound> = Omit<Sound, Name> & { [List in Name]?: Sound[List] | null };

type WithLists<Fields, Name extends keyof Fields> = Omit<Fields, Name> & {
  [List in Name]-?: NonNullable<Fields[List]>;
};

/** For the few lists whose absence says something else than an empty one. */
export const optionalList = <Item>(list: ServedList<Item>) => (Array.isArray(list) ? list : undefined);

export const asList = <Item>(list: ServedList<Item>): Item[] => optionalList(list) ?? [];

/** The same record, in which each of the named fields is a list. */
export const withLists = <Fields extends object, Name extends keyof Fields>(record: Fields, ...names: Name[]) =>
  ({
    ...record,
    ...Object.fromEntries(names.map((name) => [name, asList(record[name] as ServedList<unknown>)])),
  }) as WithLists<Fields, Name>;
