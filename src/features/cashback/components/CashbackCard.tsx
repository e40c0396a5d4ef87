import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { couponOpenSource, VOUCHER_SCREEN_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { availabilityOf, getImageBrandLogo } from '#/features/coupons/availability';
import { cashbackStatus } from '#/features/coupons/cardStatus';
import { CouponCard } from '#/features/coupons/components/CouponCard';
import { reportCouponPress } from '#/features/coupons/couponEvents';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import type { CartVoucher } from '../receiptsSlice';

type Props = {
  coupon: CartVoucher;
  /** The list that it stands in. A card without one doesn't open. */
  source?: typeof couponOpenSource.rewardsScreen | typeof couponOpenSource.myCashbackList;
  tab?: string;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** A cashback coupon in any list. */
export function CashbackCard({ coupon, source, ...props }: Props) {
  const dispatch = useDispatch();
  const { brandName, brandImage } = getImageBrandLogo(coupon, useSelect(selectBrands));
  const customVoucherData = coupon.customVoucherData ?? availabilityOf();

  async function open() {
    if (!source) return;
    const { isDisabled } = customVoucherData;
    if (source === couponOpenSource.rewardsScreen) dispatch(RedeemsActions.setUserRedeemMLTries(1));
    await reportCouponPress(coupon, { source, brand_name: brandName });
    navigate(VOUCHER, { id: coupon.id, mode: VOUCHER_SCREEN_MODES.RECEIPT, cartInputEnabled: true, isDisabled });
  }

  return (
    <CouponCard
      {...props}
      {...cashbackStatus({ price: coupon.price, customVoucherData })}
      image={{ uri: coupon.imageMain?.source }}
      imageBrandLogo={brandImage}
      textTitle={coupon.title}
      voucherData={coupon}
      onPress={open}
    />
  );
}
