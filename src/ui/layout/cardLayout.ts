/**
 * The `getItemLayout` of a row whose cards begin every `step`, the first one after `inset`. The row has its whole length
 * before they are all drawn, so that a quick swipe meets no false end.
 */
export const cardLayout =
  (step: number, inset = 0) =>
  (_cards: unknown, index: number) => ({ length: step, offset: inset + index * step, index });

/** The same for a list whose rows have these heights. */
export function rowLayout(heights: number[]) {
  let end = 0;
  const places = heights.map((length, index) => {
    const offset = end;
    end += length;
    return { length, offset, index };
  });
  return (_rows: unknown, index: number) => places[index] ?? { length: 0, offset: end, index };
}
