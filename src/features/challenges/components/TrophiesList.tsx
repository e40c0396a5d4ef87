import { StyleSheet, View } from 'react-native';
import { windowWidth } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';
import type { ChallengeRecord } from '../challengesSlice';
import type { CategoryGroup } from '../combinedSelectors';
import { TrophiesGrid } from './TrophiesGrid';

type Props = { items: CategoryGroup[]; onItemPress: (item: ChallengeRecord) => void };

export const TrophiesList = ({ items, onItemPress }: Props) => (
  <View style={styles.list}>
    {items.map(({ category, data }) => (
      <TrophiesGrid key={category.id} title={category.name} items={data} onItemPress={onItemPress} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: windowWidth > 380 ? sizes.SPACING_BASE : sizes.SPACING_XXS },
});
