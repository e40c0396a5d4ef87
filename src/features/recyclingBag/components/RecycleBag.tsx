import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { H6 } from '#/ui/text/Text';
import { circle, disc, scale } from '#/ui/theme/scaling';
import { centred, colors } from '#/ui/theme/theme';

const MAX_SHOWN = 99;

type Palette = { main: string; handle: string; items: string };

/** By the bag's own colour. */
const palettes: Record<string, Palette | undefined> = {
  [colors.BRAND_GREEN_DARK]: { main: '#00AB5A', handle: '#285F3C', items: '#B1E589' },
  [colors.BRAND_PURPLE]: { main: '#A189E5', handle: '#564980', items: '#874FCD' },
  [colors.BACKGROUND_HIGHTLIGH_LIGHT]: { main: '#005ECC', handle: '#89C4E5', items: '#003B80' },
  [colors.BRAND_BEIGE]: { main: '#EBD3B8', handle: '#FB8D28', items: '#B70C2C' },
  [colors.BACKGROUND_WARNING_LIGHT]: { main: '#FFE646', handle: '#FB8D28', items: '#B70C2C' },
  [colors.BACKGROUND_WARNING_MEDIUM]: { main: '#FB8D28', handle: '#B70C2C', items: '#FB2850' },
  '#FFCBBC': { main: '#FB2850', handle: '#B70C2C', items: '#FAA1A1' },
  [colors.BRAND_PINK]: { main: '#FAA1A1', handle: '#FB2850', items: '#B70C2C' },
};

const privatePalette: Palette = { main: '#B1E589', handle: '#0A8545', items: '#285F3C' };

/** From back to front, each with the number of packages that it takes to be seen. */
const packages: { from: number; paint: keyof Palette; path: string }[] = [
  { from: 4, paint: 'main', path: 'M34.5 6.5 49 10.4 44.7 26.6 30.2 22.7Z' },
  { from: 2, paint: 'items', path: 'M21.5 5.5 7 9.4 11.3 25.6 25.8 21.7Z' },
  { from: 3, paint: 'items', path: 'M28 4h16.8v16.8H28Z' },
  { from: 1, paint: 'handle', path: 'M18 8h16.8v16.8H18Z' },
];

/** The selected bag as it is dragged to the bin, with its packages and their number. */
export function RecycleBag({ bagItems: { length } }: { bagItems: unknown[] }) {
  const { color } = useSelect(selectSelectedRecyclingBag);
  const palette = palettes[color] ?? privatePalette;
  return (
    <View style={styles.disc}>
      <Svg width={scale(40)} height={scale(40)} viewBox="0 0 56 56">
        {packages.map(({ from, paint, path }) => length >= from && <Path key={path} fill={palette[paint]} d={path} />)}
        <Path fill={palette.main} d="M5.25 17.5h45.5v33.25a1.75 1.75 0 0 1-1.75 1.75H7a1.75 1.75 0 0 1-1.75-1.75Z" />
        <Path
          fill="none"
          stroke={palette.handle}
          strokeWidth={4}
          strokeLinecap="round"
          d="M18.2 25.2a9.8 9.8 0 0 0 19.6 0"
        />
      </Svg>
      <View style={styles.badge}>
        <H6 style={styles.amount}>{length > MAX_SHOWN ? `${MAX_SHOWN}+` : length}</H6>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    ...disc(scale(56)),
    padding: 5,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 2px 4px #10131840',
  },
  badge: {
    ...circle(scale(25)),
    position: 'absolute',
    top: 0,
    right: 0,
    ...centred,
    backgroundColor: colors.BACKGROUND_BLACK,
  },
  amount: { color: colors.TEXT_WHITE, letterSpacing: 0 },
});
