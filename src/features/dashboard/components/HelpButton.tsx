import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { sizes } from '#/ui/theme/theme';

export function HelpButton() {
  const text = useText();
  return (
    <View style={styles.box}>
      <Button
        variant={BUTTON_VARIANTS.SECONDARY}
        iconLeft="contact"
        analyticsEvent={ANALYTICS_EVENTS.OPEN_INTERCOM_HELPCENTER}
        analyticsEventPayload={{ origin: 'dashboard' }}
        onPress={() => void IntercomService.displayMessenger()}
      >
        {text(messages.app.dashboard.helpButton)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ box: { margin: sizes.SPACING_BASE, marginTop: sizes.SPACING_XS } });
