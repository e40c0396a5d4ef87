import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { shapes } from './shapes';

export type FlagName = keyof typeof shapes;

type Props = { name: FlagName; style?: StyleProp<ViewStyle> };

/** A small flag. In a frame of another shape it fills the frame, cut at the sides. */
export function FlagPicture({ name, style }: Props) {
  return (
    <View style={[flagFrame, style]}>
      <Svg width="100%" height="100%" viewBox="0 0 24 16" preserveAspectRatio="xMidYMid slice">
        {shapes[name].map(([fill, path]) => (
          <Path key={fill + path} fill={fill} d={path} />
        ))}
      </Svg>
    </View>
  );
}

export const flagFrame: ViewStyle = {
  width: 24,
  height: 16,
  borderRadius: 2,
  overflow: 'hidden',
  // Sets white fields off from a white screen.
  borderWidth: StyleSheet.hairlineWidth,
  borderColor: '#10131833',
};
