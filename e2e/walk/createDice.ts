import { createHash } from 'node:crypto';

/** The same names give the same throws. Each step has dice of its own, so that one that differs shifts no other. */
export function createDice(...names: (string | number)[]) {
  let throws = 0;
  const below = (limit: number) =>
    createHash('sha256')
      .update([...names, throws++].join('/'))
      .digest()
      .readUInt32BE() % limit;
  return { below, pick: <Item>(items: readonly Item[]) => items[below(items.length)]! };
}

export type Dice = ReturnType<typeof createDice>;
