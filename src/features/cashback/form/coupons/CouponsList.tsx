import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AddCouponDrawing } from '#/assets/illustrations/cashbackDrawings';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { useOnMount } from '#/core/components/useOnMount';
import { RECEIPT_FORM_MODES, RECEIPT_VOUCHER_STATUSES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import {
  selectNextPossibleRedeemsReceipts,
  selectNextPossibleRedeemsReceiptsInProgress,
} from '#/features/coupons/redeemsSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import messages, { useText } from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { Touchable } from '#/ui/button/Touchable';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { H3, H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { openCashbackTab } from '../../openCashbackTab';
import { unitsOf } from '../formRules';
import { FADE_IN_DURATION, formStyles } from '../formStyles';
import type { CouponLines, CouponUnit, FormMode, ReceiptRejections } from '../types';
import { TILE_SIZE, VyVoucherItem } from './VyVoucherItem';

const { receiptForm } = messages.app;

type ListProps = {
  formMode: FormMode;
  coupons: CouponLines;
  rejectionsData: ReceiptRejections['coupons'];
  deleteCoupon: (unit: CouponUnit) => void;
};

/** The form's coupons. With `requestData` it asks when each of them can be had next. */
export function CouponsList({ requestData, deleteCoupon, ...props }: ListProps & { requestData?: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  const lines = Object.values(props.coupons);

  useOnMount(() => {
    if (!requestData) return;
    for (const brandId of new Set(lines.flatMap(({ data }) => data.brand_id || []))) {
      dispatch(RedeemsActions.getNextPossibleRedeemsReceipts({ brandId, deviceUID: deviceInfo.deviceUID }));
    }
  });

  function remove(unit: CouponUnit) {
    deleteCoupon(unit);
    const message = text(receiptForm.EDIT.notifications.couponRemovedSuccess);
    dispatch(AppNotificationActions.addNotification({ icon: 'check', message }));
  }

  return (
    <View style={formStyles.block}>
      <H3>{`${text(receiptForm.categories.coupons)} (${lines.length})`}</H3>
      {props.formMode !== RECEIPT_FORM_MODES.CREATE ? (
        <ViewList {...props} deleteCoupon={remove} />
      ) : lines.length === 0 ? (
        <View style={[styles.row, styles.wrapping]}>
          <AddCoupon />
          <NoData />
        </View>
      ) : (
        <ScrollView horizontal style={styles.toTheEdges} contentContainerStyle={[styles.row, styles.fromTheEdges]}>
          <AddCoupon />
          <EditList coupons={props.coupons} deleteCoupon={remove} />
        </ScrollView>
      )}
    </View>
  );
}

function useNextRedeem() {
  const entries = useSelect(selectNextPossibleRedeemsReceipts);
  const nextPossibleRedeemInProgress = useSelect(selectNextPossibleRedeemsReceiptsInProgress);
  return (id = '') => ({ nextPossibleRedeem: entries[id], nextPossibleRedeemInProgress });
}

/** One tile for each line of the cart. */
export function EditList({ coupons, deleteCoupon }: Pick<ListProps, 'coupons' | 'deleteCoupon'>) {
  const nextRedeemOf = useNextRedeem();
  return Object.entries(coupons).map(([id, { data }]) => (
    <VyVoucherItem
      key={id}
      {...nextRedeemOf(id)}
      data={data}
      trashCanEnabled
      onTrashCanPress={() => deleteCoupon(data)}
    />
  ));
}

/** One card for each piece on a stored receipt. */
export function ViewList({ coupons, rejectionsData, formMode, deleteCoupon }: ListProps) {
  const nextRedeemOf = useNextRedeem();
  return unitsOf(coupons).map((unit) => {
    const outcome = rejectionsData[unit.voucherReceiptId ?? ''];
    return (
      <VyVoucherItem
        key={unit.voucherReceiptId}
        {...nextRedeemOf(unit.id)}
        isEditing
        data={unit}
        cartInputEnabled={false}
        rejectionsData={outcome}
        trashCanEnabled={formMode === RECEIPT_FORM_MODES.EDIT && outcome?.status === RECEIPT_VOUCHER_STATUSES.REJECTED}
        onTrashCanPress={() => deleteCoupon(unit)}
      />
    );
  });
}

function AddCoupon() {
  const text = useText();
  return (
    <Touchable onPress={openCashbackTab} style={[formStyles.slot, styles.tile]}>
      <AddCouponDrawing width={56} height={56} />
      <H5 style={formStyles.centred}>{text(messages.app.voucherDetailsCartBlock.buttons.addCoupon)}</H5>
    </Touchable>
  );
}

export function NoData() {
  const text = useText();
  const { title, description } = receiptForm.couponsBlock.noData;
  return (
    <FadeInWrapper duration={FADE_IN_DURATION} style={styles.noData}>
      <H5>{text(title)}</H5>
      <PS color={colors.TEXT_GREY_LIGHT}>{text(description)}</PS>
    </FadeInWrapper>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_S },
  toTheEdges: { flexGrow: 0, marginHorizontal: -sizes.SPACING_BASE },
  fromTheEdges: { paddingHorizontal: sizes.SPACING_BASE },
  tile: { width: TILE_SIZE, height: TILE_SIZE },
  wrapping: { flexWrap: 'wrap' },
  noData: { flex: 1, minWidth: 140, gap: sizes.SPACING_XXS },
});
