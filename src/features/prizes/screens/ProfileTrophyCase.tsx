import { FlatList, StyleSheet } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { TROPHY_DETAILS } from '#/core/routes';
import { useRequest } from '#/core/store/useRequest';
import { useSelect } from '#/core/store/useSelect';
import { selectUserTrophies } from '#/features/challenges/challengesSelectors';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { TrophyCell } from '#/features/challenges/components/TrophyCell';
import { TrophyStart } from '#/features/challenges/components/TrophyStart';
import messages, { useText } from '#/i18n/messages';
import { colors, sizes } from '#/ui/theme/theme';
import { ListPlaceholder } from '../components/ListPlaceholder';
import { useFirstLoad } from '../useFirstLoad';

/** All trophies that the user has earned. */
export function ProfileTrophyCase() {
  const text = useText();
  const trophies = useSelect(selectUserTrophies);
  const getHistory = useRequest(ChallengeActions.getUsersChallengesHistory);
  const loading = useFirstLoad(() => getHistory(undefined));
  return (
    <FlatList
      data={trophies}
      numColumns={3}
      renderItem={({ item }) => <TrophyCell data={item} onPress={() => navigate(TROPHY_DETAILS, { item })} />}
      ListHeaderComponent={TrophyStart}
      ListHeaderComponentStyle={styles.start}
      ListEmptyComponent={<ListPlaceholder {...loading} emptyText={text(messages.app.challenges.noTrophies)} />}
      columnWrapperStyle={styles.row}
      style={styles.screen}
    />
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  start: { marginBottom: sizes.SPACING_BASE },
  row: { paddingHorizontal: sizes.SPACING_XS },
});
