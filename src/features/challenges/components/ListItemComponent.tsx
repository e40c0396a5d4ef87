import type { ComponentProps, ReactElement } from 'react';
import { FlatList, StyleSheet, View, type ListRenderItem } from 'react-native';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import { cardLayout } from '#/ui/layout/cardLayout';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { sizes } from '#/ui/theme/theme';
import { hasCard, impressionOf } from '../challengeFacts';
import type { ChallengeOrLottery } from '../combinedSelectors';
import { CARD_HEIGHT, CARD_STEP } from './ChallengesCard';

type Props = Pick<ComponentProps<typeof ListPlaceholder>, 'phase' | 'onRetry'> & {
  dataSet: ChallengeOrLottery[];
  renderItem: ListRenderItem<ChallengeOrLottery>;
  emptyCard?: ReactElement;
};

const getItemLayout = cardLayout(CARD_STEP);

/** A row of challenge cards that reports the brands which come into view. It has its room before they are there. */
export function ListItemComponent({ dataSet, renderItem, emptyCard, ...loading }: Props) {
  const impressions = useBrandImpressions(60, (item: ChallengeOrLottery) => impressionOf(item, 'dashboardChallenges'));
  // The first two have to be cards that are drawn, or the row would begin without a height.
  const drawn = loading.phase === 'awaited' ? [] : dataSet.filter(hasCard);
  return (
    <FlatList
      {...impressions}
      horizontal
      data={drawn}
      renderItem={renderItem}
      ListEmptyComponent={
        <View style={styles.room}>
          <ListPlaceholder {...loading} isSmall>
            {emptyCard}
          </ListPlaceholder>
        </View>
      }
      initialNumToRender={2}
      maxToRenderPerBatch={5}
      // Two screens are drawn ahead of a quick swipe.
      windowSize={5}
      getItemLayout={getItemLayout}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.cards}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginVertical: sizes.SPACING_BASE },
  cards: { flexGrow: 1, paddingRight: sizes.SPACING_BASE },
  room: { flexGrow: 1, justifyContent: 'center', minHeight: CARD_HEIGHT },
});
