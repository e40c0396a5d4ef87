import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';

const line = (stroke: string, strokeWidth: number) =>
  ({ fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' }) as const;

export const EmptyBasket = () => (
  <Svg aria-hidden width={120} height={120}>
    <Circle cx={60} cy={60} r={60} fill={colors.BACKGROUND_CARD_GREEN} />
    <Path d="M42 54 54 30M78 54 66 30" {...line(colors.MAIN_GREEN_400, 5)} />
    <Path d="M31 58h58l-5.5 27a7 7 0 0 1-7 5.5h-33a7 7 0 0 1-7-5.5Z" fill={colors.MAIN_GREEN_300} />
    <Rect x={25} y={50} width={70} height={11} rx={5.5} fill={colors.MAIN_YELLOW_200} />
    <Path d="m47 69 1.5 13M60 69v13m13-13-1.5 13" {...line(colors.MAIN_GREEN_100, 4)} />
  </Svg>
);

export const NoScans = () => (
  <Svg aria-hidden width={120} height={120}>
    <Circle cx={60} cy={60} r={60} fill={colors.BACKGROUND_CARD_GREEN} />
    <Path d="M34 30a4 4 0 0 1 4-4h40a4 4 0 0 1 4 4v62l-8-5-8 5-8-5-8 5-8-5-8 5Z" fill={colors.MAIN_WHITE} />
    <Path d="M44 41h28M44 53h20M44 65h12" {...line(colors.MAIN_GREEN_100, 4)} />
    <Circle cx={81} cy={77} r={17} fill={colors.MAIN_GREEN_300} />
    <Path d="M81 68v9l6 4" {...line(colors.MAIN_WHITE, 3.5)} />
  </Svg>
);

export const MissingProduct = () => (
  <Svg aria-hidden width={80} height={62}>
    <Rect width={66} height={46} rx={8} fill={colors.BACKGROUND_CARD_GREEN} />
    <Path d="M12 11v24m7-24v24m10-24v24m6-24v24m10-24v24m9-24v24" {...line(colors.MAIN_GREEN_400, 3)} />
    <Circle cx={61} cy={43} r={19} fill={colors.MAIN_YELLOW_200} />
    <Path d="M56 38.5a5 5 0 1 1 7.3 4.4c-1.5.8-2.3 1.7-2.3 3.2M61 52v.1" {...line(colors.MAIN_GREEN_400, 3)} />
  </Svg>
);
