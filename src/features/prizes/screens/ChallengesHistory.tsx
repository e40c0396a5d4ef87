import { FlatList, StyleSheet } from 'react-native';
import { useRequest } from '#/core/store/useRequest';
import { useSelect } from '#/core/store/useSelect';
import { selectLotteriesHistory } from '#/features/challenges/lotteriesSelectors';
import { LotteryActions, WHOLE_HISTORY } from '#/features/challenges/lotteriesSlice';
import messages, { useText } from '#/i18n/messages';
import { colors, sizes } from '#/ui/theme/theme';
import { ListPlaceholder } from '../components/ListPlaceholder';
import { LotteryHistoryCard } from '../components/LotteryHistoryCard';
import { useFirstLoad } from '../useFirstLoad';

/** The lotteries that the user has taken part in. */
export function ChallengesHistory() {
  const text = useText();
  const lotteries = useSelect(selectLotteriesHistory);
  const getHistory = useRequest(LotteryActions.getLotteriesHistory);
  const loading = useFirstLoad(() => getHistory(WHOLE_HISTORY));
  return (
    <FlatList
      data={lotteries}
      renderItem={({ item }) => <LotteryHistoryCard item={item} />}
      ListEmptyComponent={<ListPlaceholder {...loading} emptyText={text(messages.app.challenges.history.empty)} />}
      style={styles.screen}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  list: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
});
