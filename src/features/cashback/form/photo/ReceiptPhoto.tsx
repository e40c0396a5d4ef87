import { View } from 'react-native';
import { RECEIPT_FORM_MODES, RECEIPT_IMAGE_STATUSES } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { H3 } from '#/ui/text/Text';
import { hasReasons } from '../formRules';
import { formStyles } from '../formStyles';
import type { FormPhoto } from '../types';
import { AddPhoto } from './AddPhoto';
import { ViewPhoto, type ViewPhotoProps } from './ViewPhoto';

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
