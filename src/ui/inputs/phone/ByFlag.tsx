import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const diamonds = [0, 4, 8, 12].map((y) => `M1.5 ${y}l1 2-1 2-1-2z`).join('');

/** The flag of Belarus. */
export const ByFlag = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.frame, style]}>
    <Svg width="100%" height="100%" viewBox="0 0 24 16" preserveAspectRatio="xMinYMid slice">
      <Path fill="#CE1720" d="M0 0h24v16H0z" />
      <Path fill="#007C30" d="M0 10.7h24V16H0z" />
      <Path fill="#FFF" d="M0 0h3v16H0z" />
      <Path fill="#CE1720" d={diamonds} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({ frame: { borderRadius: 2, overflow: 'hidden' } });
