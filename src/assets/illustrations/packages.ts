import { colors } from '../colors';

/** A package that stands on the lower edge of its picture, and looks out of it. */
type Package = {
  size: readonly [width: number, height: number];
  /** The middle between the eyes. */
  face: readonly [x: number, y: number];
  /** Each a fill and the path that it fills, from back to front. */
  shapes: readonly (readonly [fill: string, path: string])[];
};

const SHADE = '#1013181A';

export const packages = {
  carton: {
    size: [60, 100],
    face: [28, 53],
    shapes: [
      [colors.MAIN_BLUE_300, 'M14 4h32a3 3 0 0 1 3 3v11H11V7a3 3 0 0 1 3-3Z'],
      [colors.MAIN_BLUE_200, 'M11 16h38l7 20H4Z'],
      [colors.MAIN_WHITE, 'M4 36h52v60a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4Z'],
      [colors.MAIN_BLUE_200, 'M4 72c9-8 17-8 26 0s17 8 26 0v24a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4Z'],
      [SHADE, 'M46 36h10v60a4 4 0 0 1-4 4h-6Z'],
    ],
  },
  can: {
    size: [48, 78],
    face: [22, 28],
    shapes: [
      [colors.MAIN_GRAY_400, 'M10 0h28q2 0 3 2l5 9v56l-5 9q-1 2-3 2H10q-2 0-3-2l-5-9V11l5-9q1-2 3-2Z'],
      [colors.MAIN_RED_200, 'M2 12h44v54H2Z'],
      [colors.MAIN_RED_100, 'M2 49 46 35v16L2 65Z'],
      [SHADE, 'M37 12h9v54h-9Z'],
    ],
  },
  bottle: {
    size: [42, 108],
    face: [20, 68],
    shapes: [
      [colors.MAIN_YELLOW_200, 'M15 0h12a3 3 0 0 1 3 3v8H12V3a3 3 0 0 1 3-3Z'],
      [colors.MAIN_PURPLE_200, 'M14 11h14v10c0 8 11 10 11 24v57a6 6 0 0 1-6 6H9a6 6 0 0 1-6-6V45c0-14 11-16 11-24Z'],
      [colors.MAIN_PURPLE_100, 'M3 56h36v30H3Z'],
      [SHADE, 'M31 32c5 4 8 7 8 13v57a6 6 0 0 1-6 6h-2Z'],
    ],
  },
  jar: {
    size: [60, 64],
    face: [30, 36],
    shapes: [
      [colors.MAIN_YELLOW_300, 'M13 0h34a4 4 0 0 1 4 4v8H9V4a4 4 0 0 1 4-4Z'],
      [colors.MAIN_YELLOW_200, 'M12 12h36c6 3 9 7 9 13v31a8 8 0 0 1-8 8H11a8 8 0 0 1-8-8V25c0-6 3-10 9-13Z'],
      [colors.MAIN_YELLOW_100, 'M15 27h30a5 5 0 0 1 5 5v15a5 5 0 0 1-5 5H15a5 5 0 0 1-5-5V32a5 5 0 0 1 5-5Z'],
    ],
  },
} satisfies Record<string, Package>;

export type PackageName = keyof typeof packages;
