import { useRef, useState } from 'react';
import { StyleSheet, type ScrollView } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import type { VoucherIdInReceipt } from '#/api/records/userReceipt';
import type { RootState } from '#/app/reducers';
import { RECEIPT_FORM_MODES } from '#/core/constants';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { colors, sizes } from '#/ui/theme/theme';
import { selectCart } from '../receiptsSelectors';
import { ReceiptsActions, type ReceiptPhotoFile } from '../receiptsSlice';
import { CouponsList } from './coupons/CouponsList';
import { offersSubmit, withoutLine, withoutUnit, withRecordsOf } from './formRules';
import { ReceiptPhoto } from './photo/ReceiptPhoto';
import { Summary } from './summary/Summary';
import type { CouponUnit, FormMode, FormPhoto, ReceiptDraft, ReceiptFormData, ReceiptRejections } from './types';

const { CREATE, EDIT, VIEW } = RECEIPT_FORM_MODES;
const UNREVIEWED: ReceiptRejections = { photo: null, coupons: {} };

type Props = {
  /** Nothing is added to an open form, but what a receipt took along that was still on its way leaves it. */
  initialData: ReceiptFormData;
  formMode: FormMode;
  onSumbit?: (draft: ReceiptDraft) => unknown;
  /** It was opened from the used ones. */
  usedCouponTap?: boolean;
};

/** The frame of the screens that create, mend and show a receipt. A new receipt's changes go to the store at once. */
export function ReceiptForm({ initialData, formMode, onSumbit, usedCouponTap }: Props) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [initial] = useState(initialData);
  const [lines, setCoupons] = useState(initial.coupons);
  const coupons = withRecordsOf(initialData.coupons, lines);
  const [picked, setPicked] = useState<FormPhoto | null>();
  const photo = picked === undefined ? initialData.photo : picked;
  const [deletedCoupons, setDeletedCoupons] = useState<VoucherIdInReceipt[]>([]);
  const { receiptData, rejectionsData = UNREVIEWED } = initial;
  const photoDiff = photo?.uri !== initial.photo?.uri;

  function onChangePhoto(file: ReceiptPhotoFile | null) {
    setPicked(file);
    if (formMode === CREATE) dispatch(ReceiptsActions.setSavedPhoto(file));
  }

  function deleteCoupon(unit: CouponUnit) {
    const { id = '', voucherIdInReceipt } = unit;
    if (formMode === CREATE) {
      setCoupons(withoutLine(coupons, id));
      dispatch(ReceiptsActions.setCart(withoutLine(selectCart()(store.getState()), id)));
    } else if (voucherIdInReceipt) {
      setCoupons(withoutUnit(coupons, unit));
      setDeletedCoupons([...deletedCoupons, voucherIdInReceipt]);
    }
  }

  const draft = { coupons, photo, comment: '', deletedCoupons, photoDiff, rejectionsData };
  const hasUnsentChanges = formMode === EDIT && photo !== null && offersSubmit(formMode, draft);
  const page = useRef<ScrollView>(null);
  const hadUnsentChanges = useRef(false);

  /** A change to a stored receipt looks done, but for the button that it brings at the end. */
  function showButton() {
    if (hasUnsentChanges && !hadUnsentChanges.current) page.current?.scrollToEnd();
    hadUnsentChanges.current = hasUnsentChanges;
  }

  return (
    <ScrollContainer
      ref={page}
      tabIndex={0}
      style={styles.screen}
      contentContainerStyle={styles.content}
      onContentSizeChange={showButton}
    >
      <ReceiptPhoto
        formMode={formMode}
        photo={photo}
        rejectionsData={rejectionsData.photo}
        editable={formMode !== VIEW}
        photoDiff={photoDiff}
        onChangePhoto={onChangePhoto}
      />
      <CouponsList
        formMode={formMode}
        coupons={coupons}
        rejectionsData={rejectionsData.coupons}
        requestData={formMode === CREATE}
        deleteCoupon={deleteCoupon}
      />
      <Summary
        formMode={formMode}
        draft={draft}
        receiptData={receiptData}
        usedCouponTap={usedCouponTap}
        onSumbit={onSumbit}
      />
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.BACKGROUND_WHITE },
  content: { flexGrow: 1, gap: sizes.SPACING_M, padding: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_L },
});
