export type Position = [latitude: number, longitude: number];

/** Close enough for a search around the user. */
export const kilometresBetween = ([latitude, longitude]: Position, [lat, lng]: Position) =>
  111.32 * Math.hypot(latitude - lat, (longitude - lng) * Math.cos((lat * Math.PI) / 180));
