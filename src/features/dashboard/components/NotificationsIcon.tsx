import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectNewNewsExists } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD, NEWS_CENTER_DASHBOARD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { RedDotIcon } from '#/ui/RedDotIcon';
import { colors, outlined } from '#/ui/theme/theme';

/** The bell that opens the news, with a dot while there are new ones. */
export function NotificationsIcon({ page = 'DASHBOARD' }: { page?: string }) {
  const dispatch = useDispatch();
  const text = useText();
  const hasNews = useSelect(selectNewNewsExists);
  const name = text(messages.app.newsCenter.header.title);

  function openNews() {
    if (hasNews) dispatch(AppSettingsActions.setNewNewsExists(false));
    if (page === 'DASHBOARD') navigate(NEWS_CENTER_DASHBOARD);
    else navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_DASHBOARD);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_DASHBOARD_NEWS_CENTER);
  }

  return (
    <View>
      <CircleIconButton
        iconName="bell"
        accessibilityLabel={hasNews ? `${name}, ${text(messages.app.challenges.status.new)}` : name}
        iconStyle={styles.bell}
        styleWrapper={styles.button}
        onPress={openNews}
      />
      {hasNews && <RedDotIcon dotSize={12} style={styles.dot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  button: outlined,
  bell: { fontSize: 20, color: colors.TEXT_BLACK },
  dot: { position: 'absolute', zIndex: 2, top: 0, right: -4 },
});
