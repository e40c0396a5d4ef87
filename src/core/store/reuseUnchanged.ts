type Fields = Record<string, unknown>;

/** Lists and plain records have the same kind as others of theirs. Anything else is only itself. */
function areAlike(one: unknown, other: unknown) {
  if (!one || !other || typeof one !== 'object') return false;
  const kind = Object.getPrototypeOf(one);
  return (kind === Object.prototype || kind === Array.prototype) && Object.getPrototypeOf(other) === kind;
}

const idOf = (item: unknown) => (item as Fields | null | undefined)?.id ?? (item as Fields | null | undefined)?._id;

/** An item of a list is found again by its id, wherever it stood. */
function finderIn(list: Fields) {
  let byId: Map<unknown, unknown> | undefined;
  return (item: unknown, place: string) => {
    const id = idOf(item);
    if (idOf(list[place]) === id) return list[place];
    return (byId ??= new Map(Object.values(list).map((each) => [idOf(each), each]))).get(id);
  };
}

/**
 * `after`, whose lists hold the same objects as `before` for all that says the same: what an answer brings again is drawn
 * by nobody anew. The lists themselves are new ones, by which others learn that an answer has come.
 */
export function reuseUnchanged<Value>(before: Value, after: Value, isInList = false): Value {
  if (before === after || !areAlike(before, after)) return after;
  const [old, now] = [before as Fields, after as Fields];
  const isList = Array.isArray(now);
  const find = isList ? finderIn(old) : (_value: unknown, name: string) => old[name];
  const kept = (isList ? [] : {}) as Fields;
  const names = Object.keys(now);
  let isSame = names.length === Object.keys(old).length;
  let hasOlder = false;
  for (const name of names) {
    const value = reuseUnchanged(find(now[name], name), now[name], isInList || isList);
    kept[name] = value;
    isSame &&= value === old[name] && name in old;
    hasOlder ||= value !== now[name];
  }
  if (isSame && isInList) return before;
  if (!hasOlder) return after;
  return (Object.isFrozen(after) ? Object.freeze(kept) : kept) as Value;
}
