import { FlatList, StyleSheet } from 'react-native';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectLotteriesHistory } from '#/features/challenges/lotteriesSelectors';
import { LotteryActions, WHOLE_HISTORY } from '#/features/challenges/lotteriesSlice';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors, sizes } from '#/ui/theme/theme';
import { LotteryHistoryCard } from '../components/LotteryHistoryCard';

const { challenges, history } = messages.app;

/** The lotteries that the user has taken part in. */
export function ChallengesHistory() {
  const text = useText();
  const lotteries = useSelect(selectLotteriesHistory);
  const fetched = useFetched(LotteryActions.getLotteriesHistory, {
    ask: () => LotteryActions.getLotteriesHistory(WHOLE_HISTORY),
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

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  list: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
});
