import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { silent } from '#/platform/screenReader';
import { P } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { Switch, type SwitchProps } from './Switch';

type Props = SwitchProps & { label: string; style?: StyleProp<ViewStyle> };

export const InputSwitch = ({ label, style, ...field }: Props) => (
  <View style={[styles.row, style]}>
    <P {...silent} style={styles.label}>
      {label}
    </P>
    <Switch aria-label={label} {...field} />
  </View>
);

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_BASE },
  label: { flex: 1, color: colors.TEXT_BLACK },
});
