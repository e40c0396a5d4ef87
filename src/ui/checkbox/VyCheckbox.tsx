import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '../button/Touchable';
import { CheckboxComponent, type CheckboxProps } from './CheckboxComponent';

export type VyCheckboxProps = CheckboxProps & {
  /** Without it the box is only shown, and takes no presses. */
  onChange?: (value: boolean) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

export const VyCheckbox = ({ onChange, style, accessibilityLabel, ...checkbox }: VyCheckboxProps) =>
  onChange ? (
    <Touchable
      role="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={Boolean(checkbox.value)}
      onPress={() => onChange(!checkbox.value)}
      style={[styles.container, style]}
    >
      <CheckboxComponent {...checkbox} />
    </Touchable>
  ) : (
    <CheckboxComponent {...checkbox} />
  );
export default VyCheckbox;

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
