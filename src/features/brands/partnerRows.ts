export const PARTNERS_IN_A_ROW = 4;

export type FillerCell = { id: string; isEmpty: true };

/** Adds blank cells up to `length`, which is by default the end of the last row. */
export const modifyFinalListToRender = <Cell>(
  list: Cell[],
  length = Math.ceil(list.length / PARTNERS_IN_A_ROW) * PARTNERS_IN_A_ROW,
): (Cell | FillerCell)[] => [
  ...list,
  ...Array.from({ length: length - list.length }, (_, index): FillerCell => ({ id: `empty-${index}`, isEmpty: true })),
];

function pickAtRandom<Item>(items: Item[], count: number) {
  const left = [...items];
  return Array.from({ length: count }).flatMap(() => left.splice(Math.floor(Math.random() * left.length), 1));
}

/** Two full rows: the first four brands, and four of the others by chance if there are as many. */
export function getBrands<Cell>(brands: Cell[]) {
  const others = brands.slice(PARTNERS_IN_A_ROW);
  const second = others.length < PARTNERS_IN_A_ROW ? others : pickAtRandom(others, PARTNERS_IN_A_ROW);
  return [brands.slice(0, PARTNERS_IN_A_ROW), second].map((row) => modifyFinalListToRender(row, PARTNERS_IN_A_ROW));
}
