import { SectionList, StyleSheet, View } from 'react-native';
import type { UserReceipt } from '#/api/records/userReceipt';
import type { Voucher } from '#/api/records/voucher';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { NoContentInfiniteScroll } from '#/ui/infiniteScroll/NoContentInfiniteScroll';
import { Loader } from '#/ui/Loader';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { dayTitle, receiptSections } from '../../receiptHistory';
import { VouchersReceiptListItem } from './VouchersReceiptListItem';

type Props = {
  data: UserReceipt[];
  inProgress: boolean;
  noContentTitle: string;
  noContentDescription: string;
  availableVouchers: Voucher[];
  usedCouponTap: boolean;
};

/** The body of either tab of the cashback history: a row for each coupon, day by day. */
export function ReceiptsUsed({ data, inProgress, availableVouchers, usedCouponTap, ...texts }: Props) {
  const titleOf = useInLanguage(dayTitle);
  const sections = receiptSections(data, availableVouchers);

  if (inProgress) {
    return (
      <View style={styles.loading}>
        <Loader color={colors.TEXT_BLACK} />
      </View>
    );
  }
  if (!sections.length)
    return <NoContentInfiniteScroll title={texts.noContentTitle} text={texts.noContentDescription} />;
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ _id }, place) => `${_id}/${place}`}
      renderSectionHeader={({ section }) => (
        <H5 accessibilityRole="header" color={colors.TEXT_GREY_LIGHT} style={styles.day}>
          {titleOf(section.key)}
        </H5>
      )}
      renderItem={({ item }) => (
        <FadeInWrapper duration={400}>
          <VouchersReceiptListItem item={item} usedCouponTap={usedCouponTap} />
        </FadeInWrapper>
      )}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  list: { padding: sizes.SPACING_BASE },
  day: { marginBottom: sizes.SPACING_XS, textTransform: 'capitalize' },
});
