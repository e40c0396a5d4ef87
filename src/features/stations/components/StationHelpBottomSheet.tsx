import { StyleSheet } from 'react-native';
import { Cancelled } from '#/core/workflow/Cancelled';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { title, desc, buttonOne, buttonTwo, buttonThree } = messages.app.station.help.bottomSheet;
const { PRIMARY, SECONDARY, TERTIARY } = BUTTON_VARIANTS;

const WAYS = [
  {
    label: buttonOne,
    icon: 'help',
    variant: PRIMARY,
    open: () => IntercomService.openStationHowItWorks(),
    action: 'tobrinHelpArticle',
  },
  {
    label: buttonTwo,
    icon: 'document',
    variant: SECONDARY,
    open: () => IntercomService.openWhatIsStation(),
    action: 'stationHelpArticle',
  },
  {
    label: buttonThree,
    icon: 'contact',
    variant: SECONDARY,
    open: () => IntercomService.displayMessenger(),
    action: 'helpCenter',
  },
];

const event = (action: string) => ({
  analyticsEvent: ANALYTICS_EVENTS.CLICK_STATIONS_HELP_MENU,
  analyticsEventPayload: { action },
});

/** Leads to guides about stations, and to people who answer questions. */
export function StationHelpBottomSheet({ isVisible, onDismiss }: { isVisible: boolean; onDismiss: () => void }) {
  const text = useText();
  return (
    <BottomModalWithContainer
      isVisible={isVisible}
      onDismiss={onDismiss}
      backdropOpacity={0.6}
      styleContainer={styles.card}
    >
      <Heading>{text(title)}</Heading>
      <PS color={colors.TEXT_GREY_MEDIUM} style={styles.text}>
        {text(desc)}
      </PS>
      {WAYS.map(({ label, icon, variant, open, action }) => (
        <Button
          key={action}
          {...event(action)}
          variant={variant}
          iconLeft={icon}
          // What has not opened isn't reported.
          onPress={() => (open() === false ? Promise.reject(new Cancelled()) : undefined)}
        >
          {text(label)}
        </Button>
      ))}
      <Border style={styles.rule} />
      <Button {...event('close')} variant={TERTIARY} styleText={styles.close} onPress={onDismiss}>
        {text(messages.app.commons.navigation.close)}
      </Button>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: sizes.SPACING_XS },
  text: { marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  rule: { flex: 0, marginTop: sizes.SPACING_XS },
  close: { color: colors.TEXT_BLACK },
});
