import { StyleSheet, View } from 'react-native';
import { TrophyCupDrawing } from '#/assets/illustrations/challengeDrawings';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { H4, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { openChallengesTab } from '../openChallengesTab';

/** Invites to the challenges, where trophies are won. */
export function TrophyStart() {
  const text = useText();
  const { collect, viewChallenge } = messages.app.trophies;
  return (
    <View style={styles.card}>
      <View style={styles.words}>
        <H4>{text(collect.title)}</H4>
        <PS>{text(collect.desc)}</PS>
        <Button variant={BUTTON_VARIANTS.SECONDARY} styleWrapper={styles.button} onPress={openChallengesTab}>
          {text(viewChallenge)}
        </Button>
      </View>
      <TrophyCupDrawing width={scale(120)} height={scale(120)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...inRow,
    justifyContent: 'space-between',
    padding: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  words: { width: scale(210), gap: sizes.SPACING_XXS },
  button: { width: '80%', minWidth: 178, marginTop: sizes.SPACING_XS },
});
