import { useDispatch } from 'react-redux';
import { selectNewsCenterPushNotificationsBlockWasShown } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledPushNotifications } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { ActionCard } from '#/ui/blocks/ActionCard';
import { useSaveNotificationPreferences } from '#/ui/useSaveNotificationPreferences';

const { title, description, buttons } = messages.app.newsCenter.pushNotificationsBlock;

/** Offers push notifications above the news, until the user has said yes or no. */
export function PushNotificationsBlock() {
  const text = useText();
  const dispatch = useDispatch();
  const isEnabled = useSelect(selectEnabledPushNotifications);
  const wasShown = useSelect(selectNewsCenterPushNotificationsBlockWasShown);
  const { save, isRunning } = useSaveNotificationPreferences();
  if (isEnabled || wasShown) return null;

  const dismiss = () => dispatch(AppSettingsActions.setNewsCenterPushNotificationsBlockWasShown(true));

  return (
    <ActionCard
      removeRadius
      title={text(title)}
      description={text(description)}
      buttonTitle={text(buttons.enable)}
      buttonPress={async () => (await save(true)) && dismiss()}
      disabled={isRunning}
      inProgress={isRunning}
      analyticsEvent={ANALYTICS_EVENTS.PUSH_NOTIFICATION_CARD_CLICK}
      analyticsEventPayload={{ origin: 'newsCenter', enable: true }}
      buttonSecondTitle={text(messages.app.pushNotificationsScreen.buttons.notNow)}
      buttonSecondPress={dismiss}
      analyticsSecondEvent={ANALYTICS_EVENTS.PUSH_NOTIFICATION_CARD_CLICK}
      analyticsSecondEventPayload={{ origin: 'newsCenter', enable: false }}
    />
  );
}
