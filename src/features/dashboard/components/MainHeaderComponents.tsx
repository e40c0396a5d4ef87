import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { selectIsGlobalMarket, selectIsShowCash, selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { selectConvertedBalanceAmount, selectPoints } from '#/features/balance/balanceSelectors';
import { useFetchedBalance } from '#/features/balance/useFetchedBalance';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { BalanceTags, type BalanceTagsProps } from './BalanceTags';
import { NotificationsIcon } from './NotificationsIcon';

type Props = {
  /** The screen that shows the header. */
  page?: 'DASHBOARD' | 'REWARDS';
  styles?: StyleProp<ViewStyle>;
};

/** The user's balance and the news bell. */
export function MainHeaderComponents(props: Props) {
  const isKnown = useFetchedBalance().phase === 'ready';
  const balance = {
    points: useSelect(selectPoints),
    cash: useSelect(selectConvertedBalanceAmount),
    isShowPoints: useSelect(selectIsShowPoints),
    isShowCash: useSelect(selectIsShowCash),
    isGlobalMarket: useSelect(selectIsGlobalMarket),
  };
  return <MainHeaderContent {...props} balance={isKnown ? balance : undefined} />;
}

export const MainHeaderContent = ({ page, styles: style, balance }: Props & { balance?: BalanceTagsProps }) => (
  <View style={[styles.row, style]}>
    <View>{balance && <BalanceTags {...balance} />}</View>
    <NotificationsIcon page={page} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    ...inRow,
    justifyContent: 'space-between',
    paddingHorizontal: sizes.SPACING_BASE,
    paddingVertical: sizes.SPACING_XS,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
});
