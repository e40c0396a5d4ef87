import { StyleSheet } from 'react-native';
import type { DialCode } from '#/core/phone/DIAL_CODES';
import { Touchable } from '../../button/Touchable';
import { H5 } from '../../text/Text';
import { inRow, sizes } from '../../theme/theme';
import { FlagComponent } from './FlagComponent';

type Props = {
  option: DialCode;
  onOptionPress: (option: DialCode) => void;
  onClosePress: () => void;
};

export const SelectModalOption = ({ option, onOptionPress, onClosePress }: Props) => (
  <Touchable
    onPress={() => {
      onOptionPress(option);
      onClosePress();
    }}
    style={styles.row}
  >
    <FlagComponent code={option.label} styleContainer={[styles.flag, styles.gap]} styleFlag={styles.flag} />
    {option.label ? <H5>{`${option.label} +${option.value}`}</H5> : null}
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    ...inRow,
    width: '100%',
    paddingVertical: sizes.SPACING_S,
    paddingHorizontal: sizes.SPACING_BASE,
  },
  flag: { width: 28, height: 24 },
  gap: { marginRight: sizes.SPACING_XS },
});
