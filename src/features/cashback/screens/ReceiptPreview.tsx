import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { back, navigate, replace } from '#/core/navigation/navigationService';
import { RECEIPT_FORM_SUBMITTED, UPLOAD_RECEIPT } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { useHasLasted } from '#/core/time/useHasLasted';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H2, P } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import { cartOrigin } from '../cartOrigin';
import { ReceiptFile } from '../components/ReceiptFile';
import { RemovedCouponsSheet } from '../components/RemovedCouponsSheet';
import { ReceiptErrorModal } from '../components/ReceiptErrorModal';
import { couponsIdsOf } from '../receiptTotals';
import { isInProgress, selectCart, selectCashbackCartInfo } from '../receiptsSelectors';
import type { ReceiptPhotoFile } from '../receiptsSlice';
import { useSendReceipt } from '../useSendReceipt';
import { useReceiptSubmission } from '../useReceiptSubmission';

const { cashback, cashbackFlow, commons } = messages.app;

/** How long a refused coupon may take to show in the offers, which are fetched anew then. */
const TIMEOUT = 2000;

/** The picked receipt, for a last look before it is sent with the cart. */
export function ReceiptPreview({ img }: { img: ReceiptPhotoFile | undefined }) {
  const text = useText();
  const cart = useSelect(selectCart);
  const totals = useSelect(selectCashbackCartInfo);
  const isLoading = useSelect(isInProgress);
  const sendReceipt = useSendReceipt();
  const { submit, isSubmitting, refusal, forgetRefusal } = useReceiptSubmission();
  // The sheet of removed coupons tells the same, and names them.
  const isAboutCoupon = Boolean(refusal?.code?.startsWith('voucher_'));
  const isUnexplained = useHasLasted(isAboutCoupon, TIMEOUT);
  const isAwaited = isAboutCoupon && !isUnexplained;
  /** The next screen is about to cover this one. */
  const [isSent, setIsSent] = useState(false);
  const isBusy = isLoading || isSubmitting || isAwaited || isSent;
  const couponsIds = couponsIdsOf(cart);
  // Who was elsewhere when the receipt was taken has an empty cart, and nothing to send again.
  const canSend = img && couponsIds.length > 0;

  async function send() {
    if (!img) return;
    await sendReceipt({ couponsIds, cart, photo: img });
    setIsSent(true);
    // In the place of all steps since the upload: whoever goes back must not find what has been sent.
    navigate(UPLOAD_RECEIPT);
    replace(RECEIPT_FORM_SUBMITTED, totals);
  }

  return (
    <View style={styles.screen}>
      <ScrollContainer tabIndex={0} contentContainerStyle={styles.content}>
        <View style={styles.words}>
          <H2 style={styles.centred}>{text(cashbackFlow.receiptPreview.title)}</H2>
          <P style={styles.centred}>{text(cashbackFlow.receiptPreview.review)}</P>
        </View>
        <ReceiptFile file={img ?? {}} style={styles.file} />
      </ScrollContainer>
      <View style={styles.foot}>
        <Button isIrreversible disabled={!canSend} inProgress={isBusy} onPress={() => submit(cart, send)}>
          {text(couponsIds.length || isBusy ? commons.navigation.continue : cashback.noCashbackAdded)}
        </Button>
        <Button
          variant={BUTTON_VARIANTS.SECONDARY}
          analyticsEvent={ANALYTICS_EVENTS.CASHBACK_CHANGE_RECEIPT}
          onPress={() => back()}
        >
          {text(cashback.retakePhoto)}
        </Button>
      </View>
      <ReceiptErrorModal refusal={isAwaited ? undefined : refusal} onClose={forgetRefusal} />
      <RemovedCouponsSheet tellsEnded origin={cartOrigin()} onOpen={() => isAboutCoupon && forgetRefusal()} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  content: { paddingHorizontal: sizes.SPACING_BASE },
  words: { gap: sizes.SPACING_XS, marginVertical: sizes.SPACING_L },
  centred: { textAlign: 'center' },
  file: { height: scale(260), ...outlined, borderRadius: sizes.RADIUS_L },
  foot: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
});
