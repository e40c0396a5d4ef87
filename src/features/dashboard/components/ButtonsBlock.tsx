import { StyleSheet, View } from 'react-native';
import { selectShowReferral } from '#/core/appInfo/accessLevels';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD_INVITE_FRIENDS, SCANNER, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { INVITE_FRIENDS_MODES } from '#/features/inviteFriends/inviteModes';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { FN } from '#/ui/text/Text';
import { colors, outlined, sizes } from '#/ui/theme/theme';

type Props = { isVisible?: boolean; isFromDashboard?: boolean };

/** Two tiles: to the map of stations, and to the invitations. */
export function ButtonsBlock({ isVisible, isFromDashboard = false }: Props) {
  const text = useText();
  const isAccessReferral = useSelect(selectShowReferral);
  if (!isVisible) return null;

  function openMap() {
    const origin = isFromDashboard ? 'Dashboard' : 'Profile';
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_NAVIGATION, { origin });
    navigateAnotherStackWithParams(SCANNER, STATIONS, { origin });
  }
  const invite = () =>
    navigate(DASHBOARD_INVITE_FRIENDS, isAccessReferral ? { mode: INVITE_FRIENDS_MODES.CAMPAIGN } : undefined);

  const tiles = [
    { icon: 'stations', label: text(messages.app.scanner.stationTab.mapButton), press: openMap },
    { icon: 'invite', label: text(messages.app.dashboard.buttons.invite), press: invite },
  ] as const;
  const color = isFromDashboard ? colors.TEXT_GREEN : colors.TEXT_BLACK;
  return (
    <View style={styles.row}>
      {tiles.map(({ icon, label, press }) => (
        <Touchable key={icon} onPress={press} style={[styles.tile, isFromDashboard && styles.outlined]}>
          <Icon name={icon} size={24} color={color} />
          <FN color={color} style={styles.label}>
            {label}
          </FN>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE },
  tile: {
    flex: 1,
    minHeight: 70,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    padding: sizes.SPACING_XS,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CARD_BLUE,
  },
  outlined: { ...outlined, backgroundColor: colors.BACKGROUND_WHITE },
  label: { textAlign: 'center' },
});
