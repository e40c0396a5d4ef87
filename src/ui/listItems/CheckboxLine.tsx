import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '../button/Touchable';
import { VyCheckboxGreenFilled } from '../checkbox/VyCheckboxGreenFilled';
import { P } from '../text/Text';
import { inRow, sizes } from '../theme/theme';

type Props = {
  value?: boolean;
  label?: string;
  onPress?: () => void;
  styleWrapper?: StyleProp<ViewStyle>;
  styleCheckbox?: StyleProp<ViewStyle>;
};

export const CheckboxLine = ({ value, label, onPress, styleWrapper, styleCheckbox }: Props) => (
  <Touchable role="checkbox" aria-checked={Boolean(value)} onPress={onPress} style={[styles.row, styleWrapper]}>
    <VyCheckboxGreenFilled value={value} checkboxStyle={styleCheckbox} />
    <P style={styles.label}>{label}</P>
  </Touchable>
);
export default CheckboxLine;

const styles = StyleSheet.create({
  row: { flex: 1, ...inRow, paddingVertical: sizes.SPACING_BASE },
  label: { flex: 1, marginLeft: sizes.SPACING_XS },
});
