import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { STATION_STATUSES } from '#/core/constants';
import { Icon } from '#/ui/picture/Icon';
import { circle } from '#/ui/theme/scaling';
import { centred, colors } from '#/ui/theme/theme';

type Props = { status?: string; withIcon?: boolean; wrapperStyle?: StyleProp<ViewStyle> };

/** Marks a station that is under review, or whose photo was rejected. With its icon it sits on its parent's corner. */
export function StationStatusIndicator({ status, withIcon = false, wrapperStyle }: Props) {
  if (status === STATION_STATUSES.APPROVED) return null;
  const isRejected = status === STATION_STATUSES.PENDING_CUSTOMER;

  return (
    <View
      testID={isRejected ? 'station-rejected' : 'station-pending'}
      style={[withIcon ? styles.badge : styles.dot, isRejected ? styles.rejected : styles.pending, wrapperStyle]}
    >
      {withIcon && isRejected && <Icon name="info-filled" size={28} color={colors.TEXT_ERROR} style={styles.disc} />}
      {withIcon && !isRejected && <Icon name="reload" size={16} />}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: circle(12),
  badge: {
    ...circle(32),
    position: 'absolute',
    top: -6.4,
    right: -6.4,
    ...centred,
    borderWidth: 4,
    borderColor: colors.BACKGROUND_WHITE,
  },
  rejected: { backgroundColor: colors.BACKGROUND_ERROR_MEDIUM },
  pending: { backgroundColor: colors.BACKGROUND_WARNING_MEDIUM },
  disc: { ...circle(28), backgroundColor: colors.BACKGROUND_WHITE },
});
