import { StyleSheet, View } from 'react-native';
import { selectIsGlobalMarket, selectIsShowCash, selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { TAG_TYPE } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { selectConvertedBalanceAmount, selectPoints } from '#/features/balance/balanceSelectors';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { colors, sizes } from '#/ui/theme/theme';

/** Coins and cash, as far as the market shows them; the two share one pill. */
export function BalanceTags() {
  const points = useSelect(selectPoints);
  const cash = useSelect(selectConvertedBalanceAmount);
  const isShowPoints = useSelect(selectIsShowPoints);
  const isShowCash = useSelect(selectIsShowCash);
  const isGlobalMarket = useSelect(selectIsGlobalMarket);
  if (isGlobalMarket) return null;

  const isPair = isShowPoints && isShowCash;
  return (
    <View testID="balance-tags" style={isPair && styles.pill}>
      <CardTagContainer isVisible tagType={TAG_TYPE.POINTS} tagText={String(points)} isRemoveBoarder={isPair} />
      <CardTagContainer isVisible tagType={TAG_TYPE.CASH} tagText={cash ?? undefined} isRemoveBoarder={isPair} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: sizes.RADIUS_L,
    borderColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
