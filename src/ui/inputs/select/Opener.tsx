import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../button/Touchable';
import { fillSides } from '../../form/InputWrapper';
import { Illustration } from '../../picture/Illustration';
import { Loader } from '../../Loader';
import { P } from '../../text/Text';
import { colors, inRow, sizes } from '../../theme/theme';
import type { OpenerProps } from './selectTypes';

/** Shows the choice; a press opens the list. */
export const Opener = ({
  label,
  selectedItem,
  placeholder = '',
  inProgress,
  disabled,
  numberOfLines,
  onPress,
  style,
  styleTextWrapper,
  styleText,
  'aria-label': name,
}: OpenerProps) => (
  <Touchable
    aria-label={[name, label || placeholder].filter(Boolean).join(', ')}
    aria-busy={inProgress}
    disabled={disabled}
    onPress={onPress}
    style={[styles.opener, style]}
  >
    {selectedItem?.icon ? <Illustration source={selectedItem.icon} style={styles.icon} /> : null}
    <View style={[styles.text, styleTextWrapper]}>
      {inProgress ? (
        <Loader color={colors.TEXT_BLACK} />
      ) : (
        <P numberOfLines={numberOfLines} style={[(!label || disabled) && styles.grey, styleText]}>
          {label || placeholder}
        </P>
      )}
    </View>
    <Illustration source="arrow-down" size={24} style={styles.grey} />
  </Touchable>
);

const styles = StyleSheet.create({
  opener: { ...fillSides, ...inRow, alignSelf: 'stretch' },
  text: { flex: 1 },
  icon: { width: 24, height: 16, marginRight: sizes.SPACING_XS },
  grey: { color: colors.TEXT_GREY_LIGHT },
});
