import { StyleSheet } from 'react-native';
import { selectPrivacyPolicyLink } from '#/core/appInfo/appInfoSelectors';
import { useSelect } from '#/core/store/useSelect';
import { BarcodelessBrands } from '#/features/brands/components/BarcodelessBrands';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { openLegalText } from '#/services/links/openLegalText';
import { Button } from '#/ui/button/Button';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { onceVisible } from '#/ui/sheet/onceVisible';
import { FN, H2, PS } from '#/ui/text/Text';
import { TextLink } from '#/ui/text/TextLink';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, font, outlined, sizes } from '#/ui/theme/theme';
import { StepPicture } from './drawings/StepPicture';

const { title, body, highlight, button } = messages.app.scanner.barcodeless.infoSheet;

type Props = { isVisible: boolean; handleClosePress: () => void };

/** Explains photo mode. */
function IntroductionSheet({ isVisible, handleClosePress }: Props) {
  const text = useText();
  const privacyPolicy = useSelect(selectPrivacyPolicyLink);
  return (
    <DynamicModal
      isVisible={isVisible}
      onClose={handleClosePress}
      showCloseButtonHeader
      onCloseButtonPress={handleClosePress}
      maxDynamicContentSize={windowHeight * 0.9}
      handleComponent={() => <StepPicture scene="photo" />}
      styleContainer={styles.container}
    >
      <H2>{text(title)}</H2>
      <PS>{text(body)}</PS>
      <AnalyticsTouchable
        analyticsEvent={ANALYTICS_EVENTS.CLICK_BARCODELESS_LEARN_MORE}
        onPress={IntercomService.openBarcodelessIntroductionArticle}
        style={styles.note}
      >
        <FN>
          {text(highlight.text)} <FN style={styles.bold}>{text(button.primary)}</FN>
        </FN>
      </AnalyticsTouchable>
      <BarcodelessBrands />
      <Button analyticsEvent={ANALYTICS_EVENTS.CLICK_BARCODELESS_START_SCANNING} onPress={handleClosePress}>
        {text(button.secondary)}
      </Button>
      <FN style={styles.terms}>
        {text(button.terms1)}{' '}
        <FN component={TextLink} color={colors.TEXT_GREEN} onPress={() => openLegalText(privacyPolicy)}>
          {text(button.termsLink)}
        </FN>
        . {text(button.terms2)}
      </FN>
    </DynamicModal>
  );
}

export const IntroductionModal = onceVisible(IntroductionSheet);

const styles = StyleSheet.create({
  container: { alignItems: 'stretch', gap: sizes.SPACING_S },
  note: {
    padding: sizes.SPACING_S,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.MAIN_BLUE_100,
  },
  bold: { fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM },
  terms: { color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
});
