import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Flitt } from '#/assets/illustrations/Flitt';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { H3, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

const { title, description } = messages.app.scanner.addPackage.thankYou;

export function ThankYou({ onClose, children }: { onClose: () => void; children?: ReactNode }) {
  const text = useText();
  return (
    <View style={styles.column}>
      <Flitt width={103} height={100} />
      <H3>{text(title)}</H3>
      <P style={styles.text}>{text(description)}</P>
      {children}
      <Button analyticsEvent={ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLOSE_CONFIRMATION_SHEET} onPress={onClose}>
        {text(messages.app.commons.navigation.close)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: sizes.SPACING_S },
  text: { marginBottom: sizes.SPACING_XS, textAlign: 'center' },
});
