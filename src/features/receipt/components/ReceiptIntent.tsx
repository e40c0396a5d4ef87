import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import type { GpcCategory } from '#/api/records/scan';
import { useToday } from '#/core/dates/useToday';
import { STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectVouchersReceiptsWithAB } from '#/features/cashback/receiptsSelectors';
import { filterBasedOnTime } from '#/features/coupons/availability';
import { selectVouchersWithAB } from '#/features/coupons/couponListSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { IntentCard } from '#/features/productCard/components/IntentCard';
import { describeReward } from '#/features/productCard/describeReward';
import { TYPES } from '#/features/productCard/productIntents';
import { useText } from '#/i18n/messages';
import { immutablePicture } from '#/ui/picture/immutablePicture';

type Props = { intentData?: GpcCategory; wrapperStyle?: StyleProp<ViewStyle> };

/** A coupon or a cashback that goes with a recycled product. */
export function ReceiptIntent({ intentData: { type, item_id } = {}, wrapperStyle }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const today = useToday();
  const lists = {
    [TYPES.CASHBACK]: useSelect(selectVouchersReceiptsWithAB),
    [TYPES.COUPON]: useSelect(selectVouchersWithAB),
  };
  if (type !== TYPES.CASHBACK && type !== TYPES.COUPON) return null;
  const voucher = filterBasedOnTime(lists[type], today).find(({ id, active }) => id === item_id && active);
  if (!voucher) return null;

  const { title, desc, picture, leftColor, open } = describeReward({ type, voucher });
  function onPress() {
    dispatch(RedeemsActions.getNextPossibleRedeemsReceipts());
    return open(STATIONS);
  }
  return (
    <IntentCard
      type={type}
      title={title}
      desc={desc && text(desc)}
      image={immutablePicture(picture)}
      leftColor={leftColor}
      voucherData={voucher}
      cashbackOrigin="recyclingReceipt"
      wrapperStyle={wrapperStyle}
      onPress={onPress}
    />
  );
}
