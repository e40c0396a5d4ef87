export type Point = { latitude: number; longitude: number };

const EARTH_RADIUS = 6371000;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** In metres, on a sphere. */
export function calculateGreatCircleDistance(from: Point, to: Point): number {
  const [latitude, otherLatitude] = [toRadians(from.latitude), toRadians(to.latitude)];
  const cosine =
    Math.sin(latitude) * Math.sin(otherLatitude) +
    Math.cos(latitude) * Math.cos(otherLatitude) * Math.cos(toRadians(to.longitude - from.longitude));
  // For equal points it may come out just above 1, which no angle has.
  return (Math.acos(cosine) || 0) * EARTH_RADIUS;
}
