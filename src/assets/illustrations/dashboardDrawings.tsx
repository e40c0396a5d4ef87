/*
 * Draws the pictures and small glyphs of a dashboard, with coins, bins and mascots taken from
 * neighbouring files. Several are a single Svg that hands its props to a frame, so the caller's
 * size replaces the default. HomeBinsDrawing and FriendsDrawing instead lay out separate
 * components in Views, take plain numbers and work out the size of each part as a share of them,
 * while the styles at the end put the parts in place. Within an Svg, later shapes cover earlier
 * ones.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';
import { Flitt } from './Flitt';
import { Coin } from './moneyDrawings';
import { SortingBins } from './SortingBins';

type Props = ComponentProps<typeof Svg>;

/**
 * The shapes keep to the 120-unit grid whatever the size: at 96 by 96, as ShoppingListDrawing
 * asks, a unit is drawn at 0.8.
 */
const Square = (props: Props) => <Svg aria-hidden width={120} height={120} viewBox="0 0 120 120" {...props} />;
/**
 * The grid is 24 units but the default size is 28, so a unit is drawn at about 1.17 unless the
 * caller gives another size.
 */
const Glyph = (props: Props) => <Svg aria-hidden width={28} height={28} viewBox="0 0 24 24" {...props} />;

/**
 * Holds what the strokes have in common; colour and width are given after the spread. With fill at
 * none, open lines such as ticks and scan corners stay unfilled.
 */
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A phone that looks at a can. */
export const ScanningDrawing = (props: Props) => (
  <Square {...props}>
    <Circle cx={60} cy={60} r={54} fill={colors.MAIN_WHITE} opacity={0.6} />
    <Rect x={29} y={4} width={62} height={112} rx={12} fill={colors.MAIN_GREEN_400} />
    <Rect x={33} y={8} width={54} height={104} rx={9} fill={colors.MAIN_BEIGE_100} />
    <Rect x={52} y={12} width={16} height={4} rx={2} fill={colors.MAIN_GREEN_400} />
    <Rect x={49} y={33} width={22} height={52} rx={3} fill={colors.MAIN_GRAY_400} />
    <Rect x={46} y={37} width={28} height={44} rx={5} fill={colors.MAIN_YELLOW_200} />
    <Rect x={49} y={50} width={22} height={18} rx={2} fill={colors.MAIN_WHITE} />
    <Path d="M53 53v12m3 0V53m4 0v12m2.500 0V53M67 53v12" stroke={colors.MAIN_BLACK} strokeWidth={1.6} />
    <Path
      d="M39 36v-8h8m26 0h8v8m0 46v8h-8m-26 0h-8v-8M40 59h40"
      {...LINE}
      stroke={colors.MAIN_GREEN_300}
      strokeWidth={2.5}
    />
    <Circle cx={60} cy={102} r={5} fill={colors.MAIN_GREEN_300} />
    <Coin x={98} y={30} r={13} />
    <Coin x={19} y={88} r={9} />
  </Square>
);

/** Bins in front of a house. */
export const HomeBinsDrawing = ({ width = 120, height = 120 }: { width?: number; height?: number }) => (
  <View>
    <Square width={width} height={height}>
      <Rect x={80} y={14} width={12} height={26} rx={2} fill={colors.MAIN_RED_400} />
      <Path d="M20 48 60 16l40 32v60H20Z" fill={colors.MAIN_BEIGE_100} />
      <Path d="M12 52 60 12l48 40" {...LINE} stroke={colors.MAIN_RED_300} strokeWidth={9} />
      <Circle cx={60} cy={48} r={10} fill={colors.MAIN_YELLOW_200} />
      <Path d="M50 48h20M60 38v20" stroke={colors.MAIN_BEIGE_100} strokeWidth={2} />
    </Square>
    <View style={styles.bins}>
      <SortingBins width={width * 0.8} height={height * 0.39} />
    </View>
  </View>
);

/** A present that coins jump out of. */
export const RewardsDrawing = (props: Props) => (
  <Square {...props}>
    <Circle cx={60} cy={64} r={52} fill={colors.MAIN_WHITE} opacity={0.6} />
    <Coin x={44} y={46} r={14} />
    <Coin x={75} y={50} r={12} />
    <Coin x={63} y={22} r={9} />
    <Rect x={28} y={66} width={64} height={44} rx={6} fill={colors.MAIN_PURPLE_300} />
    <Rect x={22} y={56} width={76} height={16} rx={5} fill={colors.MAIN_PURPLE_200} />
    <Path d="M54 56h12v54H54Z" fill={colors.MAIN_YELLOW_200} />
    <Path d="M22 30v10m-5-5h10m71 5v8m-4-4h8" {...LINE} stroke={colors.MAIN_GREEN_300} strokeWidth={2.5} />
  </Square>
);

/**
 * The 96 by 96 stands before the spread, so it replaces Square's default and still gives way to a
 * caller's own size. The list has rows at y 45, 67 and 89, two ticked and one open, so a further
 * row would follow at the same step of 22.
 */
export const ShoppingListDrawing = (props: Props) => (
  <Square width={96} height={96} {...props}>
    <Rect x={20} y={12} width={80} height={102} rx={10} fill={colors.MAIN_GREEN_400} />
    <Rect x={27} y={21} width={66} height={86} rx={5} fill={colors.MAIN_WHITE} />
    <Rect x={43} y={6} width={34} height={20} rx={7} fill={colors.MAIN_YELLOW_200} />
    <Path d="m36 45 4 4 8-9M36 67l4 4 8-9" {...LINE} stroke={colors.MAIN_GREEN_300} strokeWidth={4} />
    <Circle cx={42} cy={89} r={5} {...LINE} stroke={colors.MAIN_GRAY_400} strokeWidth={3} />
    <Path d="M56 45h28M56 67h20M56 89h25" {...LINE} stroke={colors.MAIN_GRAY_400} strokeWidth={5} />
  </Square>
);

/**
 * color is taken out of the props and becomes the fill, white when it is undefined. The outline
 * goes from the lower tip at 12 21 up to 2 8.8, over two arcs that meet in the notch at 12 6.4,
 * and back from 22 8.8. The arcs' ends are about 10.28 apart, so a radius below 5.14 would not
 * span them and SVG would enlarge it.
 */
export const HeartDrawing = ({ color = colors.MAIN_WHITE, ...props }: Props) => (
  <Glyph {...props}>
    <Path
      d="M12 21C5 16 2 12.500 2 8.800a5.300 5.300 0 0 1 10-2.400 5.300 5.300 0 0 1 10 2.400c0 3.700-3 7.200-10 12.200Z"
      fill={color}
    />
  </Glyph>
);

/**
 * Jaw and handle are one closed outline. The opening is part of it: the line goes from 17.5 3 in
 * to 14 6.5 and comes out again at 21 6.5, so a plain fill leaves it free. The fill is fixed, and
 * a color prop does not change it as it does for the heart.
 */
export const WrenchDrawing = (props: Props) => (
  <Glyph {...props}>
    <Path
      d="M21 6.500a6 6 0 0 1-7.800 7L7 19.800A2 2 0 0 1 4.200 17l6.300-6.200a6 6 0 0 1 7-7.800L14 6.500l.700 2.800 2.800.700Z"
      fill={colors.MAIN_BLACK}
    />
  </Glyph>
);

/** Two of the mascots, beak to beak. */
export const FriendsDrawing = ({ size }: { size: number }) => (
  <View aria-hidden style={[styles.friends, { width: size, height: size }]}>
    <HeartDrawing color={colors.BRAND_RED} width={size / 3} height={size / 3} />
    <View style={styles.pair}>
      <Flitt width={size * 0.56} height={size * 0.55} />
      <View style={styles.mirrored}>
        <Flitt width={size * 0.48} height={size * 0.47} />
      </View>
    </View>
  </View>
);

/** Stands for the recycling partner. */
export const PartnerLogo = ({ size }: { size: number }) => (
  <Svg aria-hidden width={size} height={size} viewBox="0 0 40 40">
    <Circle cx={20} cy={20} r={20} fill={colors.MAIN_WHITE} />
    <Path
      d="M10 27V13h6m-6 7h5m4.500-7h7M23 13v14m7.500-14v14"
      {...LINE}
      stroke={colors.MAIN_GREEN_400}
      strokeWidth={2.6}
    />
  </Svg>
);

/**
 * The absolute position of bins lays the row over the foot of the house; in normal flow it would
 * come below and make the picture taller. Its distance of 4 from the bottom does not grow with the
 * size. At the default 120 the row is 96 by 46.8, close to the 96 by 46.08 that its own
 * proportions ask for. In pair, flex-end sets two mascots of different height on one line, and
 * mirrored flips the second to face the first.
 */
const styles = StyleSheet.create({
  bins: { position: 'absolute', bottom: 4, alignSelf: 'center' },
  friends: { alignItems: 'center', justifyContent: 'center' },
  pair: { flexDirection: 'row', alignItems: 'flex-end' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
