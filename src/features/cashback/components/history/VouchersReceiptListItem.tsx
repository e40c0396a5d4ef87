import { StyleSheet, View } from 'react-native';
import { USER_RECEIPTS_STATUSES } from '#/core/constants';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { navigate } from '#/core/navigation/navigationService';
import { RECEIPT_FORM_EDIT, RECEIPT_FORM_VIEW } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { getImageBrandLogo } from '#/features/coupons/availability';
import { ShadedTitle, TitleShade } from '#/features/coupons/components/TitleShade';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Image } from '#/ui/picture/Image';
import { circle } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { isPhotoApproved } from '../../receiptFeeds';
import type { ReceiptHistoryRow } from '../../receiptHistory';
import { CouponPicture } from '../CouponPicture';
import type { Statuses } from './getStatusInfo';
import { StatusTag } from './StatusTag';

const { PENDING, APPROVED, REJECTED, PENDING_CUSTOMER } = USER_RECEIPTS_STATUSES;
const { PENDING_CUSTOMER_REJECT_COUPONS, PENDING_CUSTOMER_REJECT_PHOTO } = USER_RECEIPTS_STATUSES;
const ONLY_TO_VIEW: (string | undefined)[] = [PENDING, APPROVED, REJECTED];

function statusesOf(row: ReceiptHistoryRow): Statuses {
  const receiptStatus = row.data.status?.status;
  const receiptVoucherStatus = row.individualReceiptVoucherStatus;
  const toMend = isPhotoApproved(row) ? PENDING_CUSTOMER_REJECT_COUPONS : PENDING_CUSTOMER_REJECT_PHOTO;
  const rejectionReason = receiptStatus === PENDING_CUSTOMER ? toMend : receiptVoucherStatus;
  return { receiptStatus, receiptVoucherStatus, rejectionReason };
}

type Props = {
  item?: ReceiptHistoryRow;
  /** It stands among the used ones. */
  usedCouponTap?: boolean;
};

/** One coupon of a receipt that was handed in. It opens the receipt. */
export function VouchersReceiptListItem({ item, usedCouponTap }: Props) {
  const text = useText();
  const coupon = item?.redeemedVoucher ?? {};
  const { brandImage } = getImageBrandLogo(coupon, useSelect(selectBrands));
  const statuses = item ? statusesOf(item) : {};
  const route = usedCouponTap && ONLY_TO_VIEW.includes(statuses.receiptStatus) ? RECEIPT_FORM_VIEW : RECEIPT_FORM_EDIT;

  return (
    <Touchable
      activeOpacity={0.8}
      style={styles.card}
      onPress={() => navigate(route, { receiptData: item, usedCouponTap })}
    >
      <CouponPicture coupon={coupon} />
      <TitleShade>
        <ShadedTitle>{coupon.title ?? text(messages.app.rewards.tabs.cashback.title)}</ShadedTitle>
      </TitleShade>
      {brandImage && <Image source={brandImage} style={styles.logo} />}
      <View style={styles.tag}>
        <StatusTag {...statuses} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    aspectRatio: ASPECT_RATIO_16_9,
    overflow: 'hidden',
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_GREY_MEDIUM,
  },
  logo: { ...circle(48), position: 'absolute', top: sizes.SPACING_XS, left: sizes.SPACING_XS },
  /** Beside the logo. */
  tag: { position: 'absolute', top: sizes.SPACING_BASE, right: sizes.SPACING_S, left: 64, alignItems: 'flex-end' },
});
