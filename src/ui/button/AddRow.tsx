import { StyleSheet } from 'react-native';
import { Icon } from '../picture/Icon';
import { H5 } from '../text/Text';
import { colors, inRow, sizes } from '../theme/theme';
import { ButtonGradientCircle } from './ButtonGradientCircle';
import { Touchable, type TouchableProps } from './Touchable';

/** The whole row is the one control. */
const Unpressable = ({ children }: TouchableProps) => <>{children}</>;

/** Ends a list, and adds to it. */
export const AddRow = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Touchable onPress={onPress} style={styles.row}>
    <ButtonGradientCircle size="sm" TouchableOpacityComponent={Unpressable} styleWrapper={styles.circle}>
      <Icon name="plus" size={20} color={colors.TEXT_GREEN} />
    </ButtonGradientCircle>
    <H5 color={colors.TEXT_GREEN}>{label}</H5>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { width: '100%', height: 56, ...inRow, gap: sizes.SPACING_BASE },
  /** In line with the pictures of the rows above, which are 40 wide. */
  circle: { marginHorizontal: -3 },
});
