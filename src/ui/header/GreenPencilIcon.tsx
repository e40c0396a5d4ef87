import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../picture/Icon';
import { disc } from '../theme/scaling';
import { colors } from '../theme/theme';

/** Lies over a picture that a tap changes. */
export const GreenPencilIcon = ({ styleWrapper }: { styleWrapper?: StyleProp<ViewStyle> }) => (
  <View style={[styles.ring, styleWrapper]}>
    <View style={styles.badge}>
      <Icon name="edit" size={15} color={colors.TEXT_WHITE} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  ring: { ...disc(35), backgroundColor: colors.BACKGROUND_WHITE },
  badge: { ...disc(32), backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
});
