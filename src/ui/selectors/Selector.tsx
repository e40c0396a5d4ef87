import { StyleSheet, View } from 'react-native';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';
import { Illustration } from '../picture/Illustration';
import { H6 } from '../text/Text';
import { disc, windowWidth } from '../theme/scaling';
import { colors, outlined } from '../theme/theme';
import { useSelection, type SelectorProps } from './useSelection';

/** One or several choices, as a grid of round tiles. */
export function Selector<Value>(props: SelectorProps<Value>) {
  const { isSelected, role, optionProps } = useSelection(props);
  return (
    <View role={role} style={styles.grid}>
      {props.data.map((option, index) => {
        const isChecked = isSelected(option.value);
        const color = isChecked ? colors.TEXT_BLACK : colors.TEXT_GREY_LIGHT;
        return (
          <Touchable key={index} {...optionProps(option)} style={styles.tile}>
            <View style={[styles.circle, isChecked && styles.selected]}>
              <Illustration source={option.icon} resizeMode="contain" size={40} color={color} style={styles.icon} />
              {isChecked && (
                <View style={styles.badge}>
                  <Icon name="check" size={24} color={colors.TEXT_WHITE} />
                </View>
              )}
            </View>
            <H6 color={color} style={styles.label}>
              {option.label}
            </H6>
          </Touchable>
        );
      })}
    </View>
  );
}

/** Three stand side by side, also on a narrow phone. */
const DIAMETER = Math.min(100, windowWidth / 3 - 20);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: 8 },
  tile: { width: '33.333%', alignItems: 'center', marginBottom: 16 },
  circle: {
    ...disc(DIAMETER),
    marginBottom: 10,
    ...outlined,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  selected: { borderWidth: 2, borderColor: colors.TEXT_GREEN },
  icon: { width: 40, height: 40 },
  badge: { ...disc(32), position: 'absolute', top: -1, right: -1, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  label: { textAlign: 'center', textTransform: 'uppercase' },
});
