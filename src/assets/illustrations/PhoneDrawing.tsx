/*
 * Draws one phone with a coloured badge at its lower right, and exports it in two fixed variants.
 * The badge's key picks both its colour and its white mark, while the other props go to the Svg
 * after the defaults.
 */
import type { ComponentProps } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

/**
 * Marks are placed for a badge centred on (56, 52). The tiny last stroke of the second one becomes
 * a dot through its round caps.
 */
const badges = {
  verified: { d: 'm49.5 52 4.5 4.5 8.5-9', fill: colors.MAIN_GREEN_300 },
  taken: { d: 'M56 45.5v7M56 58.4v.1', fill: colors.MAIN_RED_300 },
};

type Props = ComponentProps<typeof Svg> & { badge: keyof typeof badges };

/** A phone whose number is the user's for good, or somebody else's. */
const PhoneDrawing = ({ badge, ...props }: Props) => (
  <Svg width={80} height={80} viewBox="0 0 80 80" {...props}>
    <Circle cx={40} cy={40} r={40} fill={colors.MAIN_PURPLE_100} />
    <Rect x={23} y={12} width={32} height={56} rx={7} fill={colors.MAIN_PURPLE_400} />
    <Rect x={26} y={15} width={26} height={50} rx={4.5} fill={colors.MAIN_WHITE} />
    <Path d="M36 19h6" stroke={colors.MAIN_PURPLE_400} strokeWidth={2} strokeLinecap="round" />
    <Circle cx={39} cy={33} r={4.5} fill={colors.MAIN_PURPLE_300} />
    <Path d="M31 47a8 8 0 0 1 16 0Z" fill={colors.MAIN_PURPLE_300} />
    <Circle cx={56} cy={52} r={13} fill={badges[badge].fill} stroke={colors.MAIN_PURPLE_100} strokeWidth={2} />
    <Path
      d={badges[badge].d}
      fill="none"
      stroke={colors.MAIN_WHITE}
      strokeWidth={3.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * The badge follows the spread, so nothing in the props can replace it.
 */
export const VerifiedPhone = (props: ComponentProps<typeof Svg>) => <PhoneDrawing {...props} badge="verified" />;
export const TakenPhone = (props: ComponentProps<typeof Svg>) => <PhoneDrawing {...props} badge="taken" />;
