import { StyleSheet, View, type ColorValue, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon } from '../picture/Icon';
import { moderateScale } from '../theme/scaling';
import { centred, colors } from '../theme/theme';

export type CheckboxProps = {
  value?: boolean;
  checkboxStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  /** Of the border and the tick; wins over both styles. */
  checkboxColor?: ColorValue;
};

/** The box alone, for a control that takes the presses itself. */
export const CheckboxComponent = ({ value, checkboxStyle, iconStyle, checkboxColor }: CheckboxProps) => (
  <View style={[styles.box, checkboxStyle, checkboxColor ? { borderColor: checkboxColor } : null]}>
    {value && <Icon name="check" color={checkboxColor} style={[styles.tick, iconStyle]} />}
  </View>
);
export default CheckboxComponent;

const styles = StyleSheet.create({
  box: {
    width: moderateScale(20),
    height: moderateScale(20),
    ...centred,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: colors.TEXT_WHITE,
  },
  tick: { color: colors.TEXT_WHITE, fontSize: moderateScale(14) },
});
