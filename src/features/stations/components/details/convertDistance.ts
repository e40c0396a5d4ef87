const KILOMETRE = 1000;

/** Metres as a text: whole ones, or kilometres with one decimal. */
export const convertDistance = (metres: number): string =>
  metres < KILOMETRE ? `${metres}m` : `${(metres / KILOMETRE).toFixed(1)}km`;
