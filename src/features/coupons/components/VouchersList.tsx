import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { NoCouponsDrawing } from '#/assets/illustrations/storeDrawings';
import { couponOpenSource, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import messages, { useText } from '#/i18n/messages';
import { ListLoader } from '#/ui/ListLoader';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { ListedVoucher } from '../availability';
import { couponStatus } from '../cardStatus';
import { couponImpression, reportCouponPress } from '../couponEvents';
import { voucherSortedList } from '../couponListSelectors';
import { selectAreVouchersAwaited } from '../vouchersSelectors';
import { CouponCard } from './CouponCard';
import { couponInRow, HighlightRow } from './HighlightRow';

type ListProps = FlashListProps<ListedVoucher>;

type Props = Pick<
  ListProps,
  | 'ListHeaderComponent'
  | 'ListHeaderComponentStyle'
  | 'contentContainerStyle'
  | 'scrollEventThrottle'
  | 'onScroll'
  | 'refreshControl'
> & {
  /** A row of the first few, which takes none of the other properties. */
  isHighlightView?: boolean;
  emptyListComponent?: ListProps['ListEmptyComponent'];
};

/** The partners' coupons, those to take now first. */
export function VouchersList({ isHighlightView = false, emptyListComponent = EmptyVoucherList, ...props }: Props) {
  const vouchers = useSelect(voucherSortedList);
  const isAwaited = useSelect(selectAreVouchersAwaited);
  const origin = isHighlightView ? 'rewardsVoucherList' : 'voucherList';
  const list = {
    ...useBrandImpressions<ListedVoucher>(60, couponImpression(origin, 'voucher')),
    data: vouchers,
    keyExtractor: ({ id }: ListedVoucher) => id,
    renderItem: ({ item }: { item: ListedVoucher }) => (
      <VoucherRow voucher={item} style={isHighlightView ? couponInRow : styles.card} />
    ),
  };
  if (isHighlightView) return <HighlightRow {...list} maxToRenderPerBatch={2} />;
  return (
    <FlashList
      {...list}
      {...props}
      maintainVisibleContentPosition={{ disabled: true }}
      ListEmptyComponent={isAwaited ? ListLoader : emptyListComponent}
    />
  );
}

function VoucherRow({ voucher, style }: { voucher: ListedVoucher; style: StyleProp<ViewStyle> }) {
  const { brandImage, isDisabled } = voucher.customVoucherData;

  async function open() {
    await reportCouponPress(voucher, { source: couponOpenSource.rewardsScreen });
    navigate(VOUCHER, { id: voucher.id, mode: VOUCHER_SCREEN_MODES.VOUCHER, isDisabled });
  }

  return (
    <CouponCard
      {...couponStatus(voucher)}
      image={{ uri: voucher.imageMain?.source }}
      imageBrandLogo={brandImage}
      textTitle={voucher.title}
      styleWrapper={style}
      onPress={open}
    />
  );
}

export function EmptyVoucherList() {
  const text = useText();
  return (
    <View style={styles.empty}>
      <NoCouponsDrawing />
      <H4 style={styles.emptyText}>{text(messages.app.rewards.emptyTitle)}</H4>
      <PS style={styles.emptyText}>{text(messages.app.rewards.emptyDesc)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: sizes.SPACING_BASE, marginBottom: sizes.SPACING_BASE },
  empty: { alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_L },
  emptyText: { textAlign: 'center', color: colors.TEXT_GREY_LIGHT },
});
