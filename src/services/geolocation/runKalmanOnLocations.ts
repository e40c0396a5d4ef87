import { calculateGreatCircleDistance, type Point } from './calculateGreatCircleDistance';

type Fix = Point & { accuracy?: number | null; timestamp?: number | Date };
/** The variance is in square metres. */
type Estimate = Point & { timestamp: Date; variance: number };

let previous: Estimate | undefined;

function estimate<Given extends Fix>(fix: Given, speedFactor: number): Given & Estimate {
  const timestamp = new Date(fix.timestamp ?? NaN);
  const fixVariance = Math.max(fix.accuracy ?? 1, 1) ** 2;
  if (!previous) return { ...fix, timestamp, variance: fixVariance };

  let { variance } = previous;
  const time = timestamp.getTime() - previous.timestamp.getTime();
  if (time > 0) {
    const speed = (calculateGreatCircleDistance(fix, previous) / time) * speedFactor;
    variance += (time * speed ** 2) / 1000;
  }
  const gain = variance / (variance + fixVariance);
  return {
    ...fix,
    timestamp,
    latitude: previous.latitude + gain * (fix.latitude - previous.latitude),
    longitude: previous.longitude + gain * (fix.longitude - previous.longitude),
    variance: (1 - gain) * variance,
  };
}

/**
 * Smooths the jumps out of a list of fixes. The last estimate stays in mind and is where the next list begins.
 * A speed factor of 1000 reckons in metres per second.
 */
export const runKalmanOnLocations = <Given extends Fix>(fixes: Given[], speedFactor: number) =>
  fixes.map((fix) => {
    const next = estimate(fix, speedFactor);
    previous = next;
    return next;
  });
