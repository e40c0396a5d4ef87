import Svg, { Path } from 'react-native-svg';
import { Illustration } from '#/ui/picture/Illustration';
import { rewardDrawings, type RewardDrawing, type RewardIcon, type Shape } from '../rewardDrawings';

const isDrawing = (icon: RewardIcon): icon is RewardDrawing => Object.hasOwn(rewardDrawings, icon);

type Props = { icon: RewardIcon; size: number };

/** The picture of a level, a mission, a challenge or a streak. */
export function RewardPicture({ icon, size }: Props) {
  if (!isDrawing(icon)) return <Illustration source={icon} width={size} height={size} />;
  return (
    <Svg width={size} height={size} viewBox="0 0 64 64">
      {rewardDrawings[icon].map(([fill, path, outline]: Shape) => (
        <Path key={fill + path} fill={fill} d={path} stroke={outline} strokeWidth={2.6} strokeLinejoin="round" />
      ))}
    </Svg>
  );
}
