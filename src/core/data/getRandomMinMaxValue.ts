/** A whole number from `min` to `max`, both included. */
export const getRandomMinMaxValue = (min: number, max: number): number =>
  Math.floor(min + Math.random() * (max + 1 - min));
