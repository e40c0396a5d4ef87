import { StyleSheet, View } from 'react-native';
import type { CategoryGroup, ChallengeOrLottery } from '#/features/challenges/combinedSelectors';
import { ChallengesCell } from '#/features/challenges/components/ChallengesCell';
import { H5 } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

type Press = { onItemPress: (item: ChallengeOrLottery) => void };

export const ChallengesList = ({ groupedData = [], onItemPress }: Press & { groupedData?: CategoryGroup[] }) => (
  <View style={styles.list}>
    {groupedData.map(({ category, data }) => (
      <ChallengesGrid key={`grid_${category.id}`} title={category.name} items={data} onItemPress={onItemPress} />
    ))}
  </View>
);

export function ChallengesGrid({ title, items, onItemPress }: Press & { title?: string; items: ChallengeOrLottery[] }) {
  if (!items.length) return null;
  return (
    <View style={styles.group}>
      {title ? (
        <H5 role="heading" color={colors.TEXT_GREY_MEDIUM} style={styles.title}>
          {title}
        </H5>
      ) : null}
      {items.map((item, index) => (
        <ChallengesCell key={item.id} data={item} index={index} dataLength={items.length} onPress={onItemPress} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 12 }, group: { marginBottom: 24 }, title: { marginBottom: 8 } });
