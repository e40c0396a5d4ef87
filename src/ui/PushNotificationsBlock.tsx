import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledEmailNotifications, selectEnabledPushNotifications } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { ActionCard } from './blocks/ActionCard';
import { Icon } from './picture/Icon';
import { H4 } from './text/Text';
import { colors, sizes } from './theme/theme';

/** Offers to switch push notifications on, and then says that they are. Who had them on before sees nothing. */
export function PushNotificationsBlock({ origin }: { origin?: string }) {
  const text = useText();
  const dispatch = useDispatch();
  const isEnabled = useSelect(selectEnabledPushNotifications);
  const emailNotificationsEnabled = useSelect(selectEnabledEmailNotifications);
  const [isOffered] = useState(!isEnabled);
  const [inProgress, setInProgress] = useState(false);

  function enable() {
    const finish = () => setInProgress(false);
    setInProgress(true);
    dispatch(UserActions.updateNotifications(true, Boolean(emailNotificationsEnabled), finish, finish));
  }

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
      buttonPress={enable}
      disabled={inProgress}
      inProgress={inProgress}
      analyticsEvent={ANALYTICS_EVENTS.PUSH_NOTIFICATION_CARD_CLICK}
      analyticsEventPayload={{ origin, enable: true }}
    />
  );
}

const styles = StyleSheet.create({
  confirmation: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  check: { marginRight: 4 },
  text: { flexShrink: 1 },
});
