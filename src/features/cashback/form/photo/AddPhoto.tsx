import { View } from 'react-native';
import { UploadReceiptDrawing } from '#/assets/illustrations/cashbackDrawings';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { FadeInWrapper } from '#/ui/FadeInWrapper';
import { PS } from '#/ui/text/Text';
import { FileTooLarge } from '../../components/InfoBox';
import type { ReceiptPhotoFile } from '../../receiptsSlice';
import { APPEARING, formStyles } from '../formStyles';
import { PhotoChoices } from './PhotoChoices';
import { usePhotoChoices } from './usePhotoChoices';

const { addReceiptFlow } = messages.app.cashback;

export function AddPhoto({ onChangePhoto }: { onChangePhoto: (file: ReceiptPhotoFile) => void }) {
  const text = useText();
  const { isTooLarge, open, choices } = usePhotoChoices(onChangePhoto);
  return (
    <FadeInWrapper duration={APPEARING} style={formStyles.block}>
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
