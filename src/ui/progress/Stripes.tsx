import Svg, { Path } from 'react-native-svg';

const LENGTH = 1024;
const stripes = Array.from({ length: LENGTH / 16 }, (_, index) => `M${16 * index} 12l8-12h8l-8 12z`).join('');

/** Slanted stripes over the whole of their place. */
export const Stripes = ({ color }: { color: string }) => (
  <Svg width="100%" height="100%" viewBox={`0 0 ${LENGTH} 12`} preserveAspectRatio="xMinYMid slice">
    <Path fill={color} d={stripes} />
  </Svg>
);
