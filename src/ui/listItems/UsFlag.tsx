import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const stripes = Array.from({ length: 7 }, (_, index) => `M0 ${index * 2}h26v1H0z`).join('');
const stars = [1, 2.5, 4, 5.5]
  .flatMap((y, row) => (row % 2 ? [2.5, 4.5, 6.5] : [1.5, 3.5, 5.5, 7.5]).map((x) => `M${x} ${y - 0.3}h.6v.6h-.6z`))
  .join('');

/** Fills its frame, cut at the right. */
export const UsFlag = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.frame, style]}>
    <Svg width="100%" height="100%" viewBox="0 0 26 13" preserveAspectRatio="xMinYMid slice">
      <Path fill="#FFF" d="M0 0h26v13H0z" />
      <Path fill="#B22234" d={stripes} />
      <Path fill="#3C3B6E" d="M0 0h10v7H0z" />
      <Path fill="#FFF" d={stars} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  frame: {
    borderRadius: 2,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#10131833',
  },
});
