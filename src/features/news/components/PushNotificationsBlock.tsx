import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { selectNewsCenterPushNotificationsBlockWasShown } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useSelect } from '#/core/store/useSelect';
import { selectEnabledEmailNotifications, selectEnabledPushNotifications } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { ActionCard } from '#/ui/blocks/ActionCard';

const { title, description, buttons } = messages.app.newsCenter.pushNotificationsBlock;

/** Offers push notifications above the news, until the user has said yes or no. */
export function PushNotificationsBlock() {
  const text = useText();
  const dispatch = useDispatch();
  const isEnabled = useSelect(selectEnabledPushNotifications);
  const wantsEmails = useSelect(selectEnabledEmailNotifications);
  const wasShown = useSelect(selectNewsCenterPushNotificationsBlockWasShown);
  const [inProgress, setInProgress] = useState(false);
  if (isEnabled || wasShown) return null;

  const dismiss = () => dispatch(AppSettingsActions.setNewsCenterPushNotificationsBlockWasShown(true));
  function enable() {
    const finish = () => setInProgress(false);
    function succeed() {
      dismiss();
      finish();
    }
    setInProgress(true);
    dispatch(UserActions.updateNotifications(true, Boolean(wantsEmails), succeed, finish));
  }

  return (
    <ActionCard
      removeRadius
      title={text(title)}
      description={text(description)}
      buttonTitle={text(buttons.enable)}
      buttonPress={enable}
      disabled={inProgress}
      inProgress={inProgress}
      analyticsEvent={ANALYTICS_EVENTS.PUSH_NOTIFICATION_CARD_CLICK}
      analyticsEventPayload={{ origin: 'newsCenter', enable: true }}
      buttonSecondTitle={text(messages.app.pushNotificationsScreen.buttons.notNow)}
      buttonSecondPress={dismiss}
      analyticsSecondEvent={ANALYTICS_EVENTS.PUSH_NOTIFICATION_CARD_CLICK}
      analyticsSecondEventPayload={{ origin: 'newsCenter', enable: false }}
    />
  );
}
