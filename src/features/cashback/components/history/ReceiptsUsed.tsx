import { SectionList, StyleSheet } from 'react-native';
import type { UserReceipt } from '#/api/records/userReceipt';
import type { Voucher } from '#/api/records/voucher';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import type { Phase } from '#/core/store/phases';
import { capitalizeFirstLetter } from '#/core/text/capitalizeFirstLetter';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H5 } from '#/ui/text/Text';
import { useTitleCaseStyle } from '#/ui/text/useTitleCaseStyle';
import { colors, sizes } from '#/ui/theme/theme';
import { dayTitle, receiptSections } from '../../receiptHistory';
import { VouchersReceiptListItem } from './VouchersReceiptListItem';

type Props = {
  data: UserReceipt[];
  phase: Phase;
  onRetry: () => void;
  noContentTitle: string;
  noContentDescription: string;
  availableVouchers: Voucher[];
  usedCouponTap: boolean;
};

/** The body of either tab of the cashback history: a row for each coupon, day by day. */
export function ReceiptsUsed({ data, phase, onRetry, availableVouchers, usedCouponTap, ...texts }: Props) {
  const titleOf = useInLanguage(dayTitle, useToday());
  const titleCase = useTitleCaseStyle();
  const sections = receiptSections(data, availableVouchers);

  return (
    <SectionList
      sections={sections}
      keyExtractor={({ _id }, place) => `${_id}/${place}`}
      ListEmptyComponent={
        <ListPlaceholder phase={phase} onRetry={onRetry}>
          <EmptyState title={texts.noContentTitle} text={texts.noContentDescription} />
        </ListPlaceholder>
      }
      renderSectionHeader={({ section }) => (
        <H5 role="heading" color={colors.TEXT_GREY_LIGHT} style={[styles.day, titleCase]}>
          {capitalizeFirstLetter(titleOf(section.key))}
        </H5>
      )}
      renderItem={({ item }) => (
        <FadeInWrapper duration={400} style={styles.card}>
          <VouchersReceiptListItem item={item} usedCouponTap={usedCouponTap} />
        </FadeInWrapper>
      )}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { padding: sizes.SPACING_BASE },
  day: { marginBottom: sizes.SPACING_XS },
  /** A phone draws a card that keeps its shape too narrow when the margin is its own. */
  card: { marginBottom: sizes.SPACING_BASE },
});
