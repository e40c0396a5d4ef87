import { colors } from '#/assets/colors';

/** A fill and the path that it fills, on a field of 64 by 64 units. */
export type Shape = readonly [fill: string, path: string, outline?: string];

const ORANGE = '#FF8A1F';

const FLAME =
  'M33 3c1.5 11 18 19 18 37a19 19 0 0 1-38 0c0-8.5 4.2-14 8.3-18.2.9 5.2 2.6 8.2 5.2 9.7C26 20.5 27 11 33 3Z';
const CORE = 'M32 59a11 11 0 0 1-11-11c0-6.5 6.5-9 8.5-17 6.5 4 13.5 9.5 13.5 17a11 11 0 0 1-11 11Z';
const WIDE_CORE = 'M32 59a15 15 0 0 1-15-15c0-8.5 7-12 10.5-21 8 5.5 19.5 11.5 19.5 21a15 15 0 0 1-15 15Z';
const SMALL_CORE = 'M32 59a9 9 0 0 1-9-9c0-5.5 5-7.5 7-14 5.5 3.5 11 8 11 14a9 9 0 0 1-9 9Z';

const flame = (outside: string, inside: string, outline: string = colors.MAIN_BLACK): Shape[] => [
  [outside, FLAME, outline],
  [inside, CORE],
];

const bigFlame = (outside: string, inside: string): Shape[] => [
  [outside, FLAME, colors.MAIN_BLACK],
  [inside, WIDE_CORE],
  [colors.MAIN_YELLOW_200, SMALL_CORE],
];

const disc = (fill: string, x: number, y: number, r: number): Shape => [
  fill,
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0 ${r} ${r} 0 1 0 ${-2 * r} 0Z`,
];

const spark = (fill: string, x: number, y: number, r: number): Shape => [
  fill,
  `M${x} ${y - r}q0 ${r} ${r} ${r}q${-r} 0 ${-r} ${r}q0 ${-r} ${-r} ${-r}q${r} 0 ${r} ${-r}Z`,
];

/** The pictures of what the app congratulates on. */
export const rewardDrawings = {
  level: [
    [colors.MAIN_GREEN_400, 'M32 2 57 16.5v31L32 62 7 47.5v-31Z'],
    [colors.MAIN_GREEN_300, 'M32 8 51.8 19.5v25L32 56 12.2 44.5v-25Z'],
    [colors.MAIN_WHITE, 'M32 18 46 32h-8v14H26V32h-8Z'],
  ],
  mission: [
    disc(colors.MAIN_PURPLE_300, 32, 32, 29),
    disc(colors.MAIN_PURPLE_100, 32, 32, 21),
    disc(colors.MAIN_PURPLE_200, 32, 32, 13),
    disc(colors.MAIN_WHITE, 32, 32, 6),
  ],
  challenge: [
    [
      colors.MAIN_YELLOW_300,
      'M6 12h52v8c0 10-7 17-16 17H22C13 37 6 30 6 20Zm7 6v2c0 5 3 9 7 10.5V18Zm31 0v12.5C48 29 51 25 51 20v-2Z',
    ],
    [colors.MAIN_YELLOW_200, 'M16 6h32v20a16 16 0 0 1-32 0Z'],
    [colors.MAIN_YELLOW_300, 'M28 40h8v10h-8ZM20 50h24a3 3 0 0 1 3 3v6H17v-6a3 3 0 0 1 3-3Z'],
    spark(colors.MAIN_WHITE, 32, 22, 9),
  ],
  streakInactive: flame(colors.MAIN_GRAY_400, colors.MAIN_GRAY_200, colors.MAIN_GRAY_600),
  streakFirstDays: flame(ORANGE, colors.MAIN_YELLOW_200),
  streakWeek: bigFlame(colors.MAIN_RED_200, ORANGE),
  streakTwoWeeks: [
    ...bigFlame(colors.MAIN_PURPLE_300, colors.MAIN_PURPLE_200),
    spark(colors.MAIN_YELLOW_200, 54, 15, 7),
    spark(colors.MAIN_YELLOW_200, 11, 20, 5),
  ],
  streakExpiring: [
    ...flame(ORANGE, colors.MAIN_YELLOW_200),
    disc(colors.MAIN_WHITE, 48, 48, 14),
    disc(colors.MAIN_RED_200, 48, 48, 11),
    [colors.MAIN_WHITE, 'M46.5 41h3v6.4l4.5 2.7-1.5 2.6-6-3.6Z'],
  ],
} as const satisfies Record<string, readonly Shape[]>;

export type RewardDrawing = keyof typeof rewardDrawings;

/** A drawing's name, or the address of a picture from the service: queued cards are saved, and a drawing can't be. */
export type RewardIcon = RewardDrawing | (string & {});
