import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledPushNotifications } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { ActionCard } from './blocks/ActionCard';
import { Icon } from './picture/Icon';
import { H4 } from './text/Text';
import { colors, inRow, sizes } from './theme/theme';
import { useSaveNotificationPreferences } from './useSaveNotificationPreferences';

/** Offers to switch push notifications on, and then says that they are. Who had them on before sees nothing. */
export function PushNotificationsBlock({ origin }: { origin?: string }) {
  const text = useText();
  const isEnabled = useSelect(selectEnabledPushNotifications);
  const [isOffered] = useState(!isEnabled);
  const { save, isRunning } = useSaveNotificationPreferences();

  if (!isOffered) return null;
  if (isEnabled) {
    return (
      <View style={styles.confirmation}>
        <Icon name="check" size={24} color={colors.TEXT_GREEN} style={styles.check} />
        <H4 color={colors.TEXT_GREEN} style={styles.text}>
          {text(messages.app.stationSubmitted.pushNotificationEnabled.header)}
        </H4>
      </View>
    );
  }
  return (
    <ActionCard
      title={text(messages.app.stationSubmitted.pushNotification.header)}
      buttonTitle={text(messages.app.newsCenter.pushNotificationsBlock.buttons.enable)}
      buttonPress={() => save(true)}
      disabled={isRunning}
      inProgress={isRunning}
      analyticsEvent={ANALYTICS_EVENTS.PUSH_NOTIFICATION_CARD_CLICK}
      analyticsEventPayload={{ origin, enable: true }}
    />
  );
}

const styles = StyleSheet.create({
  confirmation: {
    width: '100%',
    ...inRow,
    justifyContent: 'center',
    padding: 16,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  check: { marginRight: 4 },
  text: { flexShrink: 1 },
});
