import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { useEnablePush } from './useEnablePush';

type Props = { origin: string; afterRequest: () => void };

export function PushNotificationsBlock({ origin, afterRequest }: Props) {
  const text = useText();
  const { inProgress, handleEnablePress } = useEnablePush(afterRequest);
  return (
    <Button
      testId={testID.Profile_btn_acceptNotification}
      inProgress={inProgress}
      analyticsEvent={ANALYTICS_EVENTS.PUSH_NOTIFICATION_CARD_CLICK}
      analyticsEventPayload={{ origin, enable: true }}
      onPress={() => void handleEnablePress()}
    >
      {text(messages.app.commons.navigation.continue)}
    </Button>
  );
}
