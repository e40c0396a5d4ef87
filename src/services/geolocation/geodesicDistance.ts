import type { Point } from './calculateGreatCircleDistance';

// The earth's ellipsoid, WGS 84.
const EQUATOR_RADIUS = 6378137;
const FLATTENING = 1 / 298.257223563;
const POLE_RADIUS = EQUATOR_RADIUS * (1 - FLATTENING);

/** Points almost opposite each other never get this close; they keep the last estimate. */
const PRECISION = 1e-12;
const MAX_ROUNDS = 100;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** In whole metres, along the earth's real shape: Vincenty's inverse formula. */
export function geodesicDistance(from: Point, to: Point): number {
  const longitudes = toRadians(to.longitude - from.longitude);
  const reduced1 = Math.atan((1 - FLATTENING) * Math.tan(toRadians(from.latitude)));
  const reduced2 = Math.atan((1 - FLATTENING) * Math.tan(toRadians(to.latitude)));
  const [sin1, cos1, sin2, cos2] = [Math.sin(reduced1), Math.cos(reduced1), Math.sin(reduced2), Math.cos(reduced2)];

  let lambda = longitudes;
  for (let round = 1; ; round++) {
    const sinSigma = Math.hypot(cos2 * Math.sin(lambda), cos1 * sin2 - sin1 * cos2 * Math.cos(lambda));
    if (!sinSigma) return 0;
    const cosSigma = sin1 * sin2 + cos1 * cos2 * Math.cos(lambda);
    const sigma = Math.atan2(sinSigma, cosSigma);
    const sinAlpha = (cos1 * cos2 * Math.sin(lambda)) / sinSigma;
    const cosSquareAlpha = 1 - sinAlpha ** 2;
    // Along the equator there is no middle latitude.
    const cosMiddle = cosSquareAlpha ? cosSigma - (2 * sin1 * sin2) / cosSquareAlpha : 0;
    const c = (FLATTENING / 16) * cosSquareAlpha * (4 + FLATTENING * (4 - 3 * cosSquareAlpha));
    const previous = lambda;
    lambda =
      longitudes +
      (1 - c) * FLATTENING * sinAlpha * (sigma + c * sinSigma * (cosMiddle + c * cosSigma * (2 * cosMiddle ** 2 - 1)));

    if (Math.abs(lambda - previous) < PRECISION || round === MAX_ROUNDS) {
      const u = cosSquareAlpha * ((EQUATOR_RADIUS / POLE_RADIUS) ** 2 - 1);
      const a = 1 + (u / 16384) * (4096 + u * (u * (320 - 175 * u) - 768));
      const b = (u / 1024) * (256 + u * (u * (74 - 47 * u) - 128));
      const correction =
        b *
        sinSigma *
        (cosMiddle +
          (b / 4) *
            (cosSigma * (2 * cosMiddle ** 2 - 1) -
              (b / 6) * cosMiddle * (4 * sinSigma ** 2 - 3) * (4 * cosMiddle ** 2 - 3)));
      return Math.round(POLE_RADIUS * a * (sigma - correction));
    }
  }
}
