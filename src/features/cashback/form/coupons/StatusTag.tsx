import { StyleSheet, View } from 'react-native';
import { RECEIPT_VOUCHER_STATUSES, TAG_SIZE, TAG_TYPE } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';

const { couponState } = messages.app.receiptForm;

function tagOf(status: string) {
  if (status === RECEIPT_VOUCHER_STATUSES.PENDING) return { words: couponState.inReview, type: TAG_TYPE.IN_REVIEW };
  if (status === RECEIPT_VOUCHER_STATUSES.REJECTED) return { words: couponState.rejected, type: TAG_TYPE.REJECTED };
  return { words: couponState.approved, type: TAG_TYPE.APPROVED };
}

type Props = { receiptVoucherStatus: string; trashCanEnabled?: boolean };

export function StatusTag({ receiptVoucherStatus, trashCanEnabled }: Props) {
  const text = useText();
  const { words, type } = tagOf(receiptVoucherStatus);
  return (
    <View style={[styles.tag, trashCanEnabled && styles.besideButton]}>
      <CardTagContainer isVisible tagSize={TAG_SIZE.MEDIUM} tagType={type} tagText={text(words)} />
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { position: 'absolute', top: 16, right: 16 },
  besideButton: { right: 54 },
});
