import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { NoPrizeDrawing, PrizeDrawDrawing } from '#/assets/illustrations/challengeDrawings';
import { LOTTERY_HISTORY_STATUS } from '#/core/constants';
import { selectRequestStatus } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { H4, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { selectLotteriesHistoryWinnerCard } from '../../lotteriesSelectors';
import { LotteryActions } from '../../lotteriesSlice';

const { draw } = messages.app.challenges.lotteryDetail;
const ONGOING = { words: draw.ongoing, Drawing: PrizeDrawDrawing, backgroundColor: colors.MAIN_BLUE_100 };
const NO_PRIZE = { words: draw.noPrize, Drawing: NoPrizeDrawing, backgroundColor: colors.MAIN_GRAY_200 };

/**
 * Tells that the draw is on, or that it brought the user nothing, which only the history knows: it may have no entry
 * for them. A win has the `WinnerCard`.
 */
export function PrizeDraw({ status, lotteryId }: { status?: string; lotteryId: string }) {
  const text = useText();
  const entry = useSelect(() => selectLotteriesHistoryWinnerCard(lotteryId));
  const isHistoryKnown = useSelector(selectRequestStatus(LotteryActions.getLotteriesHistory)) === 'answered';
  const outcome = entry ? entry.status : isHistoryKnown && status;
  const isLost = outcome === LOTTERY_HISTORY_STATUS.DONE && !entry?.prizesData.some(({ isWinner }) => isWinner);
  if (!isLost && status !== LOTTERY_HISTORY_STATUS.DRAW_IN_PROGRESS) return null;

  const { words, Drawing, backgroundColor } = isLost ? NO_PRIZE : ONGOING;
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <View style={styles.words}>
        <H4>{text(words.title)}</H4>
        <PS>{text(words.text)}</PS>
      </View>
      <Drawing />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...inRow,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
  },
  words: { flex: 1, gap: sizes.SPACING_XXS },
});
