import type { ReactElement } from 'react';
import { FlatList, StyleSheet, type ListRenderItem } from 'react-native';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import { sizes } from '#/ui/theme/theme';
import { impressionOf, isLeftOut } from '../challengeFacts';
import type { ChallengeOrLottery } from '../combinedSelectors';

type Props = {
  dataSet: ChallengeOrLottery[];
  renderItem: ListRenderItem<ChallengeOrLottery>;
  emptyCard?: () => ReactElement;
};

/** A row of challenge cards that reports the brands which come into view. */
export function ListItemComponent({ dataSet, renderItem, emptyCard }: Props) {
  const impressions = useBrandImpressions(60, (item: ChallengeOrLottery) => impressionOf(item, 'dashboardChallenges'));
  // The first two have to be cards that are drawn, or the row would begin without a height.
  const drawn = dataSet.filter((item) => !isLeftOut(item));
  return (
    <FlatList
      {...impressions}
      horizontal
      data={drawn}
      renderItem={renderItem}
      ListEmptyComponent={dataSet.length ? undefined : emptyCard}
      initialNumToRender={2}
      maxToRenderPerBatch={5}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.cards}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginVertical: sizes.SPACING_BASE },
  cards: { paddingRight: sizes.SPACING_BASE },
});
