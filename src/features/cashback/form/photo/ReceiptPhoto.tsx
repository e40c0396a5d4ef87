import { View } from 'react-native';
import { UploadReceiptDrawing } from '#/assets/illustrations/cashbackDrawings';
import { RECEIPT_FORM_MODES, RECEIPT_IMAGE_STATUSES } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { H3, PS } from '#/ui/text/Text';
import { FileTooLarge } from '../../components/InfoBox';
import type { ReceiptPhotoFile } from '../../receiptsSlice';
import { hasReasons } from '../formRules';
import { FADE_IN_DURATION, formStyles } from '../formStyles';
import type { FormPhoto } from '../types';
import { PhotoChoices } from './PhotoChoices';
import { usePhotoChoices } from './usePhotoChoices';
import { ViewPhoto, type ViewPhotoProps } from './ViewPhoto';

const { addReceiptFlow } = messages.app.cashback;

const { CREATE, EDIT } = RECEIPT_FORM_MODES;
const { REJECTED, PENDING_CUSTOMER } = RECEIPT_IMAGE_STATUSES;

type Props = Omit<ViewPhotoProps, 'photo' | 'withNote'> & { photo: FormPhoto | null };

/** The form's first block: the receipt's file, or the place for one. */
export function ReceiptPhoto({ photo, ...props }: Props) {
  const text = useText();
  const { formMode, rejectionsData, editable, onChangePhoto } = props;
  const isRefused = rejectionsData?.status === REJECTED || rejectionsData?.status === PENDING_CUSTOMER;
  const withNote = formMode === CREATE || (formMode === EDIT && isRefused && !hasReasons(rejectionsData));
  return (
    <View style={formStyles.block}>
      <H3>{text(messages.app.receiptForm.categories.photo)}</H3>
      {photo ? (
        <ViewPhoto {...props} photo={photo} withNote={withNote} />
      ) : (
        editable && <AddPhoto onChangePhoto={onChangePhoto} />
      )}
    </View>
  );
}

export function AddPhoto({ onChangePhoto }: { onChangePhoto: (file: ReceiptPhotoFile) => void }) {
  const text = useText();
  const { isTooLarge, open, choices } = usePhotoChoices(onChangePhoto);
  return (
    <FadeInWrapper duration={FADE_IN_DURATION} style={formStyles.block}>
      {isTooLarge && <FileTooLarge />}
      <View style={formStyles.slot}>
        <UploadReceiptDrawing width={100} height={80} />
        <PS style={formStyles.centred}>{text(addReceiptFlow.desc)}</PS>
        <Button onPress={open}>{text(addReceiptFlow.addTitle)}</Button>
      </View>
      <PhotoChoices {...choices} tellsLimit />
    </FadeInWrapper>
  );
}
