import { StyleSheet, View } from 'react-native';
import { selectPrivacyPolicy, selectTermsOfUse } from '#/core/appInfo/appInfoSelectors';
import { formatDateAs } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { openLegalText } from '#/services/links/openLegalText';
import { HtmlRenderer } from '#/ui/blocks/HtmlRenderer';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { GradientBox } from '#/ui/GradientBox';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { useBottomInset } from '#/ui/layout/useBottomInset';
import { FN, H2, H4, P } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { TermsDrawing } from './TermsDrawing';

type Props = {
  /** The text whose last revision counts. */
  type?: 'terms' | 'policy';
  withLastRevised?: boolean;
  /** With both, the user is asked to decide. */
  handleAcceptPress?: () => void;
  handleCancelPress?: () => void;
};

/** Tells that the legal texts have changed, and how, and leads to the whole of them. */
export function TermsAndPrivacyScreen({
  type = 'terms',
  withLastRevised = false,
  handleAcceptPress,
  handleCancelPress,
}: Props) {
  const text = useText();
  const formatDate = useInLanguage(formatDateAs);
  const bottom = useBottomInset();
  const terms = useSelect(selectTermsOfUse);
  const policy = useSelect(selectPrivacyPolicy);
  const revised = withLastRevised && (type === 'terms' ? terms : policy).data_updated;
  const changes = `${terms.html ?? ''}${policy.html ?? ''}`;

  const { policies, termsAndPrivacy } = messages.app;
  return (
    <View style={styles.screen}>
      <ScrollContainer tabIndex={0} contentContainerStyle={styles.column}>
        {!isSmallScreenHeight600 && <TermsDrawing />}
        <H2>{text(policies.title)}</H2>
        <P style={styles.centred}>{text(policies.desc)}</P>
        {changes ? (
          <View style={styles.changes}>
            <H4>{text(policies.new.changes)}</H4>
            <HtmlRenderer payload={changes} />
          </View>
        ) : null}
      </ScrollContainer>
      <View style={[styles.panel, { paddingBottom: bottom + sizes.SPACING_BASE }]}>
        <GradientBox pointerEvents="none" locations={[0, 1]} style={styles.fade} />
        {revised ? (
          <FN color={colors.TEXT_GREY_LIGHT} style={styles.centred}>
            {`${text(termsAndPrivacy.lastRevised)} ${formatDate(revised, 'DD MMMM, YYYY')}`}
          </FN>
        ) : null}
        <View style={styles.documents}>
          <DocumentButton link={policy.link ?? ''} analyticsEvent={ANALYTICS_EVENTS.CLICK_UPDATED_PRIVACY_POLICY}>
            {text(policies.privacyPolicy)}
          </DocumentButton>
          <DocumentButton link={terms.link ?? ''} analyticsEvent={ANALYTICS_EVENTS.CLICK_UPDATED_TERMS_OF_USE}>
            {text(policies.termsOfUse)}
          </DocumentButton>
        </View>
        {handleAcceptPress && handleCancelPress ? (
          <>
            <Button onPress={handleAcceptPress} analyticsEvent={ANALYTICS_EVENTS.CLICK_I_ACCEPT_TERMS_POLICIES}>
              {text(termsAndPrivacy.buttons.accept)}
            </Button>
            <Button
              variant={BUTTON_VARIANTS.SECONDARY}
              onPress={handleCancelPress}
              analyticsEvent={ANALYTICS_EVENTS.CLICK_EXIT_TOBRIN_TERMS_POLICIES}
            >
              {text(policies.exitTobrin)}
            </Button>
          </>
        ) : null}
      </View>
    </View>
  );
}

const FADE_HEIGHT = 24;

type DocumentButtonProps = { link: string; analyticsEvent: AnalyticsEvent; children: string };

/** Leads to the whole of a legal text. */
const DocumentButton = ({ link, ...props }: DocumentButtonProps) => (
  <Button
    {...props}
    role="link"
    variant={BUTTON_VARIANTS.SECONDARY}
    size={BUTTON_SIZE_TYPES.SMALL}
    iconLeft="link-out"
    onPress={() => openLegalText(link)}
    styleWrapper={styles.button}
  />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  column: {
    flexGrow: 1,
    ...centred,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_M,
    paddingBottom: FADE_HEIGHT,
  },
  centred: { textAlign: 'center' },
  changes: { width: '100%', gap: sizes.SPACING_XS, marginTop: sizes.SPACING_S },
  panel: { gap: sizes.SPACING_S, paddingTop: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE },
  fade: { position: 'absolute', top: -FADE_HEIGHT, right: 0, left: 0, height: FADE_HEIGHT },
  documents: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XS },
  button: { flexGrow: 1, alignSelf: 'stretch', paddingHorizontal: 4 },
});
