/**
 * The `getItemLayout` of a row whose cards begin every `step`, the first one after `inset`. The row has its whole length
 * before they are all drawn, so that a quick swipe meets no false end.
 */
export const cardPlaces =
  (step: number, inset = 0) =>
  (_cards: unknown, index: number) => ({ length: step, offset: inset + index * step, index });
