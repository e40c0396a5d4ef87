import { StyleSheet, View } from 'react-native';
import { TAG_TYPE } from '#/core/constants';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { colors, outlined, sizes } from '#/ui/theme/theme';

export type BalanceTagsProps = {
  points: number;
  cash?: string | number | null;
  isShowPoints: boolean;
  isShowCash: boolean;
  isGlobalMarket: boolean;
};

/** Coins and cash, as far as the market shows them; the two share one pill. */
export function BalanceTags({ points, cash, isShowPoints, isShowCash, isGlobalMarket }: BalanceTagsProps) {
  if (isGlobalMarket) return null;

  const hasCash = cash !== null; // it is null without an exchange rate
  const isPair = isShowPoints && isShowCash && hasCash;
  return (
    <View testID="balance-tags" style={isPair && styles.pill}>
      <CardTagContainer isVisible tagType={TAG_TYPE.POINTS} tagText={String(points)} isRemoveBoarder={isPair} />
      <CardTagContainer
        isVisible={hasCash}
        tagType={TAG_TYPE.CASH}
        tagText={cash ?? undefined}
        isRemoveBoarder={isPair}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    ...outlined,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
