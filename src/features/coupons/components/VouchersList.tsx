import { FlashList, type FlashListProps } from '@shopify/flash-list';
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useIsHeldBack } from '#/core/components/useIsHeldBack';
import { couponOpenSource, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { joinFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { useBrandImpressions } from '#/features/brands/useBrandImpressions';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { sizes } from '#/ui/theme/theme';
import type { ListedVoucher } from '../availability';
import { couponStatus } from '../cardStatus';
import { couponImpression, reportCouponPress } from '../couponEvents';
import { voucherSortedList } from '../couponListSelectors';
import { useFetchedRedeems, useFetchedVouchers } from '../useCouponLists';
import { CouponCard } from './CouponCard';
import { EmptyVoucherList } from './EmptyVoucherList';
import { couponInRowStyle, couponRowProps, HighlightRow } from './HighlightRow';

type ListProps = FlashListProps<ListedVoucher>;

type ViewProps = Pick<
  ListProps,
  | 'ListHeaderComponent'
  | 'ListHeaderComponentStyle'
  | 'contentContainerStyle'
  | 'scrollEventThrottle'
  | 'onScroll'
  | 'refreshControl'
> & { emptyListComponent?: ReactNode };

/** With `isHighlightView` a row of the first few, which takes none of the other properties. */
type Props = ViewProps & { isHighlightView?: boolean };

/** The partners' coupons, those to take now first. */
export function VouchersList({ isHighlightView = false, ...props }: Props) {
  const vouchers = useSelect(voucherSortedList);
  const origin = isHighlightView ? 'rewardsVoucherList' : 'voucherList';
  const list = {
    ...useBrandImpressions<ListedVoucher>(60, couponImpression(origin, 'voucher')),
    data: vouchers,
    keyExtractor: ({ id }: ListedVoucher) => id,
    renderItem: ({ item }: { item: ListedVoucher }) => (
      <VoucherRow voucher={item} style={isHighlightView ? couponInRowStyle : styles.card} />
    ),
  };
  return isHighlightView ? <HighlightRow {...list} {...couponRowProps} /> : <WholeList {...list} {...props} />;
}

/** Its header tells of the coupons that the user holds. The list waits for them, so that they don't push it away. */
function WholeList({ data, emptyListComponent = <EmptyVoucherList />, ...props }: ListProps & ViewProps) {
  const redeems = useFetchedRedeems();
  const fetched = joinFetched(redeems, useFetchedVouchers());
  const isHeldBack = useIsHeldBack(redeems.phase === 'awaited');
  return (
    <FlashList
      {...drawnAtOnce}
      {...useKeptScroll('coupons')}
      {...props}
      data={isHeldBack ? [] : data}
      maintainVisibleContentPosition={{ disabled: true }}
      ListEmptyComponent={<ListPlaceholder {...fetched}>{emptyListComponent}</ListPlaceholder>}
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

const styles = StyleSheet.create({
  card: { marginHorizontal: sizes.SPACING_BASE, marginBottom: sizes.SPACING_BASE },
});
