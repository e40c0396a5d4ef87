import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { TROPHY_DETAILS } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { windowWidth } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { ChallengeActions, type ChallengeRecord } from '../challengesSlice';
import { selectChallengesAndLotteriesGrouped, type CategoryGroup } from '../combinedSelectors';
import { TrophiesGrid } from '../components/TrophiesGrid';
import { TrophyStart } from '../components/TrophyStart';

/** The earned trophies by category. */
export function Trophies() {
  const navigation = useNavigation();
  const fetched = useFetched(ChallengeActions.getChallenges);
  const groups = useSelect(selectChallengesAndLotteriesGrouped);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VyHeaderTitle title={messages.app.dashboard.trophyCase.title} />,
      headerLeft: () => <VyHeaderBackButton />,
      headerRight: () => <HeaderInfo icon="info" onPress={() => IntercomService.openTrophiesInfoArticle()} />,
    });
  }, [navigation]);

  return (
    <ScrollView style={styles.page}>
      <TrophyStart />
      <ListPlaceholder {...fetched}>
        <TrophiesList items={groups} onItemPress={(item) => navigate(TROPHY_DETAILS, { item })} />
      </ListPlaceholder>
    </ScrollView>
  );
}

type Props = { items: CategoryGroup[]; onItemPress: (item: ChallengeRecord) => void };

export const TrophiesList = ({ items, onItemPress }: Props) => (
  <View style={styles.list}>
    {items.map(({ category, data }) => (
      <TrophiesGrid key={category.id} title={category.name} items={data} onItemPress={onItemPress} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  list: { paddingHorizontal: windowWidth > 380 ? sizes.SPACING_BASE : sizes.SPACING_XXS },
});
