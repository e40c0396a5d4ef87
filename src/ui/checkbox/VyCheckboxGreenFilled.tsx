import { StyleSheet } from 'react-native';
import { colors, outlined } from '../theme/theme';
import { VyCheckbox, type VyCheckboxProps } from './VyCheckbox';

/** The look of the app's forms. */
export const VyCheckboxGreenFilled = ({ checkboxStyle, iconStyle, ...props }: VyCheckboxProps) => (
  <VyCheckbox
    {...props}
    checkboxStyle={[styles.box, props.value && styles.checked, checkboxStyle]}
    iconStyle={[styles.tick, iconStyle]}
  />
);
export default VyCheckboxGreenFilled;

const styles = StyleSheet.create({
  box: { width: 20, height: 20, ...outlined, borderRadius: 2 },
  checked: { borderColor: colors.BRAND_GREEN_MEDIUM, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  tick: { color: colors.TEXT_WHITE, fontSize: 14 },
});
