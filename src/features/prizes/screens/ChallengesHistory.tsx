import { FlatList, StyleSheet, View } from 'react-native';
import { PrizeCup } from '#/assets/illustrations/PrizeCup';
import { LOTTERY_HISTORY_STATUS } from '#/core/constants';
import { formatDateRange } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { TROPHY_DETAILS } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { ChallengePicture } from '#/features/challenges/components/ChallengePicture';
import { selectLotteriesHistory } from '#/features/challenges/lotteriesSelectors';
import { LotteryActions, WHOLE_HISTORY, type LotteryHistoryRecord } from '#/features/challenges/lotteriesSlice';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H4, H5, PS } from '#/ui/text/Text';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import { usePrizeName } from '../usePrizeName';
import { isClaimed, wonTier } from '../wonTier';

const { challenges, history } = messages.app;
const { claim, lotteryDetail, status } = challenges;

/** The lotteries that the user has taken part in. */
export function ChallengesHistory() {
  const text = useText();
  const lotteries = useSelect(selectLotteriesHistory);
  const fetched = useFetched(LotteryActions.getLotteriesHistory, {
    actionCreator: () => LotteryActions.getLotteriesHistory(WHOLE_HISTORY),
    eachVisit: true,
  });
  return (
    <FlatList
      data={lotteries}
      renderItem={({ item }) => <LotteryHistoryCard item={item} />}
      ListEmptyComponent={
        <ListPlaceholder {...fetched}>
          <EmptyState title={text(history.noContent.title)} text={text(challenges.history.empty)} />
        </ListPlaceholder>
      }
      style={styles.screen}
      contentContainerStyle={styles.list}
    />
  );
}

const OUTCOMES = {
  [LOTTERY_HISTORY_STATUS.IN_PROGRESS]: status.isPendingProcess,
  [LOTTERY_HISTORY_STATUS.DRAW_IN_PROGRESS]: lotteryDetail.draw.ongoing.title,
  [LOTTERY_HISTORY_STATUS.DONE]: lotteryDetail.draw.noPrize.title,
};

function LotteryHistoryCard({ item }: { item: LotteryHistoryRecord }) {
  const text = useText();
  const dates = useInLanguage(formatDateRange, useToday())(item.startDate, item.endDate, '');
  const tier = wonTier(item);
  const prize = usePrizeName(tier);
  return (
    <Touchable style={styles.card} onPress={() => navigate(TROPHY_DETAILS, { item })}>
      <View style={styles.row}>
        <ChallengePicture source={item.image?.source} size={64} />
        <View style={styles.words}>
          <H4>{item.name}</H4>
          <PS color={colors.TEXT_GREY_LIGHT}>{dates}</PS>
          {!tier && item.status && <PS color={colors.TEXT_GREY_MEDIUM}>{text(OUTCOMES[item.status])}</PS>}
        </View>
      </View>
      {tier && (
        <View style={[styles.row, styles.prize, isClaimed(tier) && styles.claimed]}>
          <PrizeCup level={tier.level} size={36} />
          <H5 style={styles.words}>{prize}</H5>
          <H5 color={colors.MAIN_GREEN_400} style={styles.state}>
            {text(isClaimed(tier) ? claim.claimed : claim.button)}
          </H5>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  list: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
  card: {
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
  },
  row: { ...inRow, gap: sizes.SPACING_S },
  words: { flex: 1 },
  prize: {
    paddingVertical: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_WARNING_LIGHT,
  },
  claimed: { backgroundColor: colors.MAIN_GRAY_200 },
  state: { maxWidth: '40%', textAlign: 'right' },
});
