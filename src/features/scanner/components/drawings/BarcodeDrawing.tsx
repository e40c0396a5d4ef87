import Svg, { Path } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';

export const BarcodeDrawing = () => (
  <Svg width={64} height={40} viewBox="0 0 64 40">
    <Path
      d="M2 0v40M9 0v32M14 0v32M22 0v32M28 0v32M36 0v32M41 0v32M49 0v32M55 0v32M62 0v40"
      stroke={colors.BACKGROUND_WHITE}
      strokeWidth={3}
    />
  </Svg>
);
