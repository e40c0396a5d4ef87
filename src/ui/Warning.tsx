import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from './picture/Icon';
import { H5 } from './text/Text';
import { colors, sizes } from './theme/theme';

type Props = {
  text?: string;
  icon?: IconName;
  /** "info" for a green notice instead of a yellow one. */
  type?: string;
};

/** A notice that stays. */
export const Warning = ({ text, icon, type }: Props) => (
  <View style={styles.row}>
    <View style={[styles.box, type === 'info' && styles.info]}>
      <Icon name={icon || 'reload'} size={24} style={styles.icon} />
      <H5 style={styles.text}>{text}</H5>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 16 },
  box: {
    flex: 1,
    flexDirection: 'row',
    marginHorizontal: 16,
    padding: 16,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_WARNING_LIGHT,
  },
  info: { backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
  icon: { marginRight: 8 },
  text: { flexShrink: 1 },
});
