import { StyleSheet, View } from 'react-native';
import { Earth } from '#/assets/illustrations/Earth';
import { share } from '#/core/links/share';
import { useSelect } from '#/core/store/useSelect';
import { selectCo2, selectScans } from '#/features/balance/balanceSelectors';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H2, H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { SquareBox } from '../components/SquareBox';
import { useCo2Equivalents } from '../useCo2Equivalents';

const { carbonFootprint, shareBlock } = messages.app.dashboard;

/** What the user's saved carbon dioxide equals, to look at and to share. */
export function Statistics() {
  const text = useText();
  const co2 = useSelect(selectCo2);
  const scans = useSelect(selectScans);
  const equivalents = useCo2Equivalents();

  const { messageTitle, message } = messages.app.profile.share;
  const handleShare = () => share({ title: text(messageTitle), message: text(message, { scans, co2 }) });

  return (
    <ScrollContainer style={styles.screen} contentContainerStyle={styles.content}>
      <OnceBalanceIsKnown>
        <View style={styles.intro}>
          <Earth size={200} />
          <H2 style={styles.centred}>{text(carbonFootprint.description, { grams: co2 })}</H2>
        </View>
        {equivalents.map(({ id, ...equivalent }) => (
          <SquareBox key={id} {...equivalent} />
        ))}
        <View style={styles.share}>
          <H4 style={styles.centred}>{text(shareBlock.title)}</H4>
          <PS style={styles.centred}>{text(shareBlock.description)}</PS>
          <Button size={BUTTON_SIZE_TYPES.SMALL} iconLeft="share" styleWrapper={styles.button} onPress={handleShare}>
            {text(shareBlock.buttons.share)}
          </Button>
        </View>
      </OnceBalanceIsKnown>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  content: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_L },
  intro: { alignItems: 'center', gap: sizes.SPACING_M, paddingVertical: sizes.SPACING_BASE },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'center' },
  share: {
    alignItems: 'center',
    gap: sizes.SPACING_S,
    marginTop: sizes.SPACING_BASE,
    padding: sizes.SPACING_M,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
});
