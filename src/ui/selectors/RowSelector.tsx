import { StyleSheet, View } from 'react-native';
import { Touchable } from '../button/Touchable';
import { VyCheckboxGreenFilled } from '../checkbox/VyCheckboxGreenFilled';
import { Illustration } from '../picture/Illustration';
import { H5 } from '../text/Text';
import { windowWidth } from '../theme/scaling';
import { colors, inRow } from '../theme/theme';
import { useSelection, type SelectorProps } from './useSelection';

/** One or several choices, as rows over the window's width. */
export function RowSelector<Value>(props: SelectorProps<Value>) {
  const { isSelected, role, optionProps } = useSelection(props);
  return (
    <View role={role} style={styles.list}>
      {props.data.map((option, index) => (
        <Touchable key={index} {...optionProps(option)} style={styles.row}>
          <View style={styles.left}>
            <Illustration source={option.icon} resizeMode="contain" size={24} style={styles.icon} />
            <H5 style={styles.label}>{option.label}</H5>
          </View>
          <VyCheckboxGreenFilled
            value={isSelected(option.value)}
            checkboxStyle={styles.checkbox}
            iconStyle={styles.check}
          />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  row: {
    width: windowWidth,
    height: 56,
    ...inRow,
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
  left: { flex: 1, ...inRow },
  icon: { width: 24, height: 24, marginRight: 8, color: colors.TEXT_BLACK },
  label: { flexShrink: 1 },
  checkbox: { width: 18, height: 18 },
  check: { fontSize: 24 },
});
