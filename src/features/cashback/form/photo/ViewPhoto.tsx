import { StyleSheet, View } from 'react-native';
import { RECEIPT_FORM_MODES, RECEIPT_IMAGE_STATUSES, TAG_SIZE, TAG_TYPE } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';
import { Button } from '#/ui/button/Button';
import { CloseButton } from '#/ui/button/CloseButton';
import { CardTagContainer } from '#/ui/cardTag/CardTagContainer';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { H6 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { WarnBlock } from '#/ui/WarnBlock';
import { FileTooLarge } from '../../components/InfoBox';
import { ReceiptFile } from '../../components/ReceiptFile';
import { RejectionsBlock } from '../../components/RejectionsBlock';
import type { ReceiptPhotoFile } from '../../receiptsSlice';
import { hasReasons, isSettledOrWaiting } from '../formRules';
import { FADE_IN_DURATION, formStyles } from '../formStyles';
import type { FormMode, FormPhoto, RejectionInfo } from '../types';
import { PhotoChoices } from './PhotoChoices';
import { usePhotoChoices } from './usePhotoChoices';

const { APPROVED, REJECTED, PENDING_CUSTOMER } = RECEIPT_IMAGE_STATUSES;
const { cashback, commons, receiptForm } = messages.app;
const { deletePhotoAlert, stateBlock, warnText } = receiptForm.photoBlock.view;

export function StatusTag({ status }: { status: string }) {
  const text = useText();
  if (status !== REJECTED && status !== PENDING_CUSTOMER) return null;
  const words = status === REJECTED ? receiptForm.couponState.rejected : stateBlock.REJECTED;
  return (
    <View style={styles.tag}>
      <CardTagContainer isVisible tagType={TAG_TYPE.REJECTED} tagSize={TAG_SIZE.MEDIUM} tagText={text(words)} />
    </View>
  );
}

export type ViewPhotoProps = {
  formMode: FormMode;
  photo: FormPhoto;
  /** Of the stored photo. */
  rejectionsData: RejectionInfo | null;
  editable: boolean;
  /** The photo is no longer the stored one, so the review says nothing of it. */
  photoDiff: boolean;
  withNote?: boolean;
  onChangePhoto: (file: ReceiptPhotoFile | null) => void;
};

export function ViewPhoto({
  formMode,
  photo,
  rejectionsData,
  editable,
  photoDiff,
  withNote,
  onChangePhoto,
}: ViewPhotoProps) {
  const text = useText();
  const { isTooLarge, open, choices } = usePhotoChoices(onChangePhoto);
  const status = rejectionsData?.status ?? APPROVED;
  const isRemovable = formMode === RECEIPT_FORM_MODES.CREATE || (editable && !isSettledOrWaiting(status));
  const showsReasons = !photoDiff && hasReasons(rejectionsData);
  const asksForAnother = !photoDiff && status === PENDING_CUSTOMER;

  async function remove() {
    const isSure = await askUser(text(deletePhotoAlert.title), text(deletePhotoAlert.description), [
      { text: text(commons.navigation.cancel), style: 'cancel' },
      { text: text(commons.navigation.remove) },
    ]);
    if (isSure) onChangePhoto(null);
  }

  return (
    <FadeInWrapper duration={FADE_IN_DURATION} style={formStyles.block}>
      {isTooLarge && <FileTooLarge />}
      <View style={formStyles.card}>
        <View>
          <ReceiptFile file={photo} style={styles.file} />
          {!photoDiff && <StatusTag status={status} />}
          {isRemovable && <CloseButton onPress={remove} styleWrapper={formStyles.remove} />}
        </View>
        {withNote && <WarnBlock iconName="info" text={text(warnText)} styleWrapper={styles.note} />}
        {(showsReasons || asksForAnother) && (
          <View style={styles.review}>
            {showsReasons && (
              <RejectionsBlock
                rejectionsData={rejectionsData}
                title={text(cashback.error.reason.title)}
                titleComponent={H6}
                styleTitle={formStyles.capitals}
              />
            )}
            {asksForAnother && <Button onPress={open}>{text(cashback.addReceiptFlow.addTitle)}</Button>}
          </View>
        )}
      </View>
      <PhotoChoices {...choices} />
    </FadeInWrapper>
  );
}

const styles = StyleSheet.create({
  file: { height: 200 },
  tag: { position: 'absolute', right: sizes.SPACING_S, bottom: sizes.SPACING_S },
  note: { borderRadius: 0 },
  review: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
});
