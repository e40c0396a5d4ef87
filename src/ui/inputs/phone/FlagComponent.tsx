import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { RegionFlag } from '../../picture/RegionFlag';

type Props = { code?: string; styleContainer?: StyleProp<ViewStyle>; styleFlag?: StyleProp<ViewStyle> };

/** A region's flag; an empty box where there is no picture of it. */
export const FlagComponent = ({ code, styleContainer, styleFlag }: Props) => (
  <View style={[styles.container, styleContainer]}>
    <RegionFlag code={code === 'GLOBAL' ? 'US' : code} style={[styles.flag, styleFlag]} />
  </View>
);

const size = { width: 24, height: 20 };

const styles = StyleSheet.create({
  container: { ...size, alignItems: 'center', justifyContent: 'center' },
  flag: size,
});
