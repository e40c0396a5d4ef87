import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { namedPicture } from '#/platform/screenReader';
import { colors } from '../theme/theme';

/** A fill and the path that it fills, on a field of 24 by 24 units. */
type Shape = readonly [fill: string, path: string];

const disc = (fill: string, radius: number): Shape => [
  fill,
  `M${12 - radius} 12a${radius} ${radius} 0 1 0 ${2 * radius} 0 ${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`,
];

const STAR = 'M12 6.5L13.5 10.2L17.5 10.5L14.5 13.1L15.4 17L12 14.9L8.6 17L9.5 13.1L6.5 10.5L10.5 10.2Z';
const BOLT = 'M13.4 4.6 7.2 13.2h3.9l-.7 6.2 6.4-8.8h-4Z';
const ticket = (x: number, y: number) => `M${x} ${y}h16v3a1.75 1.75 0 0 0 0 3.5v3h-16v-3a1.75 1.75 0 0 0 0-3.5Z`;

const drawings = {
  points: [disc(colors.MAIN_YELLOW_300, 11), disc(colors.MAIN_YELLOW_200, 9.2), [colors.MAIN_YELLOW_300, STAR]],
  cash: [
    [
      colors.MAIN_GREEN_300,
      'M3.5 5h17A2.5 2.5 0 0 1 23 7.5v9a2.5 2.5 0 0 1-2.5 2.5h-17A2.5 2.5 0 0 1 1 16.5v-9A2.5 2.5 0 0 1 3.5 5Z',
    ],
    [colors.MAIN_GREEN_400, 'M3.5 11h2v2h-2ZM18.5 11h2v2h-2Z'],
    disc(colors.MAIN_GREEN_100, 4),
  ],
  xp: [disc(colors.MAIN_PURPLE_300, 11), [colors.MAIN_WHITE, BOLT]],
  pendingXp: [disc(colors.MAIN_PURPLE_300, 11), disc(colors.MAIN_PURPLE_100, 9.2), [colors.MAIN_PURPLE_300, BOLT]],
  tickets: [
    [colors.MAIN_RED_400, ticket(2, 4.5)],
    [colors.MAIN_RED_200, ticket(6, 10)],
    [colors.MAIN_WHITE, 'M16.4 11.2h1.2v1.6h-1.2ZM16.4 14h1.2v1.6h-1.2ZM16.4 16.8h1.2v1.6h-1.2Z'],
  ],
  treasure: [
    [colors.MAIN_BROWN_200, 'M2 11V9a6 6 0 0 1 6-6h8a6 6 0 0 1 6 6v2Z'],
    [colors.MAIN_BROWN_300, 'M2 12h20v7a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2Z'],
    [colors.MAIN_YELLOW_200, 'M2 10.4h20v2.2H2ZM9.5 9h5v5a2.5 2.5 0 0 1-5 0Z'],
    [colors.MAIN_BROWN_400, 'M11.4 11.2h1.2v2.6h-1.2Z'],
  ],
  co2: [
    [colors.MAIN_GREEN_300, 'M6.6 20a5.3 5.3 0 0 1-.7-10.5A6.6 6.6 0 0 1 18.6 9a5.5 5.5 0 0 1-.9 11Z'],
    [colors.MAIN_WHITE, 'M11.1 8.2h1.8v5.4h2.9L12 17.8l-3.8-4.2h2.9Z'],
  ],
} satisfies Record<string, readonly Shape[]>;

export type TagDrawingName = keyof typeof drawings;

type Props = {
  name: TagDrawingName;
  /** Read out in place of the drawing, where no text tells the same. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** What a tag counts. */
export const TagDrawing = ({ name, label, style }: Props) => (
  <Svg
    viewBox="0 0 24 24"
    role="img"
    aria-hidden={!label}
    {...namedPicture(label)}
    accessibilityLabel={label}
    style={[name === 'treasure' ? styles.small : styles.regular, style]}
  >
    {drawings[name].map(([fill, path]) => (
      <Path key={path} fill={fill} d={path} />
    ))}
  </Svg>
);

const styles = StyleSheet.create({ regular: { width: 24, height: 24 }, small: { width: 20, height: 20 } });
