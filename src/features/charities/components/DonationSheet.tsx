import { StyleSheet, View } from 'react-native';
import { DonationDrawing } from '#/assets/illustrations/moneyDrawings';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FormError } from '#/ui/form/FormError';
import { Border } from '#/ui/layout/Border';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H3, PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import type { CampaignDonation } from '../useCampaignDonation';

const { pleaseConfirm, pointsToDonate, pointsToDonateSingle, sendDonation } = messages.app.scannerReceipt.charityButton;

type Props = { donation: CampaignDonation; points: number; charityName?: string };

/** Asks before the Coins are given away. */
export function DonationSheet({
  donation: { isAsking, setIsAsking, isRunning, refusal, donate },
  points,
  charityName,
}: Props) {
  const text = useText();
  const close = () => setIsAsking(false);
  return (
    <DynamicModal isVisible={isAsking} onDismiss={close}>
      <View style={styles.sheet}>
        <DonationDrawing />
        <H3 style={styles.centred}>{text(pleaseConfirm)}</H3>
        <PS style={styles.centred}>
          {text(singleOrPlural(points, pointsToDonateSingle, pointsToDonate), { points, charityName })}
        </PS>
        <FormError error={refusal} style={styles.centred} />
        <Button inProgress={isRunning} onPress={donate} styleWrapper={styles.confirm}>
          {text(sendDonation)}
        </Button>
        <Border />
        {/* What is on its way can't be called back. */}
        <Button
          variant={BUTTON_VARIANTS.QUATERNARY}
          disabled={isRunning}
          analyticsEvent={ANALYTICS_EVENTS.CHARITY_BUTTON_CLICK_CANCEL}
          onPress={close}
        >
          {text(messages.app.commons.navigation.cancel)}
        </Button>
      </View>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  sheet: { width: '100%', alignItems: 'center', gap: sizes.SPACING_XS },
  centred: { textAlign: 'center' },
  confirm: { marginVertical: sizes.SPACING_XS },
});
