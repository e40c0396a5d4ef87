import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { DialCode } from '#/core/phone/DIAL_CODES';
import { Touchable } from '../../button/Touchable';
import { Icon } from '../../picture/Icon';
import { P } from '../../text/Text';
import { colors, inRow } from '../../theme/theme';
import { FlagComponent } from './FlagComponent';

type Props = {
  value: DialCode | null;
  /** Says to a screen reader what is chosen here. */
  title?: string;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export const SelectOpener = ({ value, title, disabled, onPress, style }: Props) => (
  <Touchable
    aria-label={[title, value && `${value.label} +${value.value}`].filter(Boolean).join(', ')}
    disabled={disabled}
    onPress={onPress}
    style={[styles.row, style]}
  >
    <FlagComponent code={value?.label} styleContainer={[styles.gap, disabled && styles.faded]} />
    {value && <P style={[styles.gap, disabled && styles.grey]}>{`+${value.value}`}</P>}
    <Icon name="arrow-down" size={24} color={disabled ? colors.TEXT_GREY_LIGHT : colors.TEXT_BLACK} />
  </Touchable>
);

const styles = StyleSheet.create({
  /** Takes presses from the edge of its box on. */
  row: {
    ...inRow,
    alignSelf: 'stretch',
    marginLeft: -12,
    marginRight: 8,
    paddingLeft: 12,
  },
  gap: { marginRight: 4 },
  faded: { opacity: 0.5 },
  grey: { color: colors.TEXT_GREY_LIGHT },
});
