import { StyleSheet, View } from 'react-native';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages, { useText } from '#/i18n/messages';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { P } from '#/ui/text/Text';
import { colors, FONT_BOLD, inRow, sizes } from '#/ui/theme/theme';

const { list, lotteryDetail } = messages.app.challenges;

/** How many tickets the user holds in a lottery. */
export function LotteryTicketsCard({ userTickets = 0 }: { userTickets?: number }) {
  const text = useText();
  const hasTickets = userTickets > 0;
  const message = singleOrPlural(userTickets, lotteryDetail.ticketsEarned, list.lottery.ticketsCollected_plural);
  return (
    <View style={[styles.pill, hasTickets && styles.held]}>
      <TagDrawing name="tickets" style={[styles.drawing, !hasTickets && styles.faint]} />
      <P numberOfLines={1} color={hasTickets ? colors.TEXT_BLACK : colors.MAIN_GRAY_700} style={styles.text}>
        {text(message, { amount: userTickets })}
      </P>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    ...inRow,
    gap: sizes.SPACING_XXS,
    marginTop: sizes.SPACING_XXS,
    paddingHorizontal: sizes.SPACING_XS,
    paddingVertical: sizes.SPACING_XXS,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.MAIN_GRAY_200,
  },
  held: { backgroundColor: 'rgba(251, 141, 40, 0.1)' },
  drawing: { width: 20, height: 20 },
  faint: { opacity: 0.4 },
  text: { flexShrink: 1, fontFamily: FONT_BOLD, fontSize: 12, lineHeight: 18 },
});
