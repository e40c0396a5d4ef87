/*
 * Paints a package's coloured shapes in their listed order, then puts the same face on it. Eyes
 * and mouth are offsets from the package's face point, in its own units, so they scale with it.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';
import { packages, type PackageName } from './packages';

type Props = { name: PackageName; height: number };

/** One of the packages that the app welcomes its users with. */
export function PackageDrawing({ name, height }: Props) {
  // Size is width, then height: one of 40 by 80 drawn 60 high becomes 30 wide.
  const { size, face, shapes } = packages[name];
  const [x, y] = face;
  return (
    <Svg width={(height * size[0]) / size[1]} height={height} viewBox={`0 0 ${size.join(' ')}`}>
      {shapes.map(([fill, path]) => (
        <Path key={path} fill={fill} d={path} />
      ))}
      <Circle cx={x - 8} cy={y} r={2.6} fill={colors.MAIN_BLACK} />
      <Circle cx={x + 8} cy={y} r={2.6} fill={colors.MAIN_BLACK} />
      <Path
        d={`M${x - 4} ${y + 5}q4 4 8 0`}
        fill="none"
        stroke={colors.MAIN_BLACK}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
}
