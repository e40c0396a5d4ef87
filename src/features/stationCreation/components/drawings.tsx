import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';

type Sized = { size?: number };

const PIN = 'M0 0C-13-17-22-27-22-40a22 22 0 0 1 44 0C22-27 13-17 0 0Z';

const MapPin = ({ x, y, fill }: { x: number; y: number; fill: string }) => (
  <>
    <Ellipse cx={x} cy={y + 1} rx={10} ry={3.5} fill={colors.MAIN_BLACK} opacity={0.15} />
    <Path d={PIN} transform={`translate(${x} ${y})`} fill={fill} />
    <Circle cx={x} cy={y - 40} r={9} fill={colors.MAIN_WHITE} />
  </>
);

export const LocationDrawing = ({ size }: Sized) => (
  <Svg width={size} height={size} viewBox="0 0 160 160">
    <Circle cx={80} cy={80} r={76} fill={colors.MAIN_GREEN_100} />
    <Path d="M20 96l38-10 44 12 38-12v36l-38 12-44-12-38 10Z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
    <Path d="M58 86l44 12v36l-44-12Z" fill={colors.BACKGROUND_HIGHTLIGH_LIGHT} />
    <Path
      d="M28 118q16-12 32-8t26 6 46-14"
      fill="none"
      stroke={colors.MAIN_WHITE}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <MapPin x={80} y={104} fill={colors.BRAND_GREEN_MEDIUM} />
  </Svg>
);

/** A camera that is content with what it has seen. */
export const CameraDrawing = ({ size }: Sized) => (
  <Svg width={size} height={size} viewBox="0 0 80 80">
    <Circle cx={40} cy={40} r={40} fill={colors.MAIN_GREEN_100} />
    <Path d="M29 26l4-7h14l4 7Z" fill={colors.BRAND_GREEN_DARK} />
    <Rect x={15} y={25} width={50} height={35} rx={7} fill={colors.BRAND_GREEN_MEDIUM} />
    <Circle cx={40} cy={42} r={12} fill={colors.MAIN_WHITE} />
    <Path
      d="M34 42l4.500 4.500L46 38"
      fill="none"
      stroke={colors.BRAND_GREEN_DARK}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

export const SELECTED_PLACE_COLOR = colors.BRAND_GREEN_MEDIUM;
export const PHOTO_PLACE_COLOR = colors.MAIN_BLUE_200;

/** A place with its circle, and another one outside it. */
export const WrongPositionDrawing = () => (
  <Svg width="100%" height="100%" viewBox="0 0 360 200" preserveAspectRatio="xMidYMid slice">
    <Rect width={360} height={200} fill={colors.BACKGROUND_BEIGE} />
    <Path d="M-10 160 370 110M215-10l-20 220M-10 50l220-8" fill="none" stroke={colors.MAIN_WHITE} strokeWidth={14} />
    <Circle cx={115} cy={112} r={62} fill={PHOTO_PLACE_COLOR} fillOpacity={0.15} stroke={PHOTO_PLACE_COLOR} />
    <Path d="M132 114l128 18" stroke={colors.BRAND_RED} strokeWidth={3} strokeDasharray="1 8" strokeLinecap="round" />
    <MapPin x={115} y={112} fill={SELECTED_PLACE_COLOR} />
    <MapPin x={276} y={134} fill={PHOTO_PLACE_COLOR} />
  </Svg>
);

export const IceCreamDrawing = () => (
  <Svg width={80} height={60} viewBox="0 0 80 60">
    <Rect x={21} y={38} width={6} height={20} rx={3} fill={colors.MAIN_BROWN_100} />
    <Path d="M11 16a13 13 0 0 1 26 0v22a4 4 0 0 1-4 4H15a4 4 0 0 1-4-4Z" fill={colors.MAIN_BROWN_300} />
    <Path d="M17 16v16" stroke={colors.MAIN_BROWN_100} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={58} cy={17} r={13} fill={colors.BRAND_RED} />
    <Path d="M45 24h26L58 58Z" fill={colors.BACKGROUND_WARNING_MEDIUM} />
    <Path d="M50 31l13 8m-9 3 12-11" stroke={colors.MAIN_YELLOW_300} strokeWidth={1.5} strokeLinecap="round" />
  </Svg>
);

export const Sparkles = () => (
  <Svg width={32} height={32} viewBox="0 0 32 32">
    <Path
      d="M13 7q2 10 11 11-9 2-11 12Q11 20 2 18q9-1 11-11ZM25 2q1 4 5 5-4 1-5 5-1-4-5-5 4-1 5-5Z"
      fill={colors.MAIN_PURPLE_300}
    />
  </Svg>
);
