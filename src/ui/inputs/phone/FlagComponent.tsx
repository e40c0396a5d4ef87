import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { flags, type FlagDrawing } from '#/assets/flags/flags';
import { UsFlag } from '../../listItems/UsFlag';
import { Illustration } from '../../picture/Illustration';
import { ByFlag } from './ByFlag';

const pictures: Record<string, FlagDrawing> = { ...flags, GB: flags.UK, US: UsFlag, GLOBAL: UsFlag, BY: ByFlag };

type Props = { code?: string; styleContainer?: StyleProp<ViewStyle>; styleFlag?: StyleProp<ViewStyle> };

/** A region's flag; an empty box where there is no picture of it. */
export const FlagComponent = ({ code = '', styleContainer, styleFlag }: Props) => (
  <View style={[styles.container, styleContainer]}>
    <Illustration source={pictures[code]} style={[styles.flag, styleFlag]} />
  </View>
);

const size = { width: 24, height: 20 };

const styles = StyleSheet.create({
  container: { ...size, alignItems: 'center', justifyContent: 'center' },
  flag: size,
});
