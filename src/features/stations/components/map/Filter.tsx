import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Badge } from '#/ui/Badge';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Icon } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import { StationsActions } from '../../stationsSlice';
import { mapStyles } from './mapStyles';

type Props = {
  isVisible?: boolean;
  /** How many types are chosen. */
  stationTypesCount?: number;
  styles?: StyleProp<ViewStyle>;
};

/** Opens the choice of station types, and counts those chosen. */
export function Filter({ isVisible = true, stationTypesCount = 0, styles: style }: Props) {
  const dispatch = useDispatch();
  const text = useText();
  if (!isVisible) return null;

  function open() {
    dispatch(StationsActions.setFilterModalVisible(true));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_OPEN_FILTERS);
  }
  return (
    <Badge
      value={stationTypesCount}
      showValue
      visible={stationTypesCount > 0}
      styleWrapper={[mapStyles.control, style]}
      styleBadge={styles.badge}
      onPress={open}
    >
      <AccessibleView role="img" aria-label={text(messages.app.filterModal.title)}>
        <Icon name="filter" size={24} color={colors.TEXT_GREEN} />
      </AccessibleView>
    </Badge>
  );
}

const styles = StyleSheet.create({
  badge: {
    top: -4,
    right: -4,
    left: 'auto',
    width: 20,
    height: 20,
    justifyContent: 'center',
    backgroundColor: colors.BRAND_GREEN_MEDIUM,
  },
});
