import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { UploadReceiptDrawing } from '#/assets/illustrations/cashbackDrawings';
import { navigate } from '#/core/navigation/navigationService';
import { RECEIPT_PREVIEW } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { H2, P } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { FileTooLarge } from '../components/InfoBox';
import { ReceiptsActions } from '../receiptsSlice';
import { useReceiptPicker } from '../useReceiptPicker';

const { cashback } = messages.app;

/** The three ways to hand in a shop's receipt. */
export function UploadReceipt() {
  const dispatch = useDispatch();
  const text = useText();
  const { isTooLarge, takePhoto, chooseFromLibrary, chooseFromFiles } = useReceiptPicker({
    onFile(img) {
      dispatch(ReceiptsActions.setSavedPhoto(img));
      navigate(RECEIPT_PREVIEW, { img });
    },
  });

  return (
    <WhiteScreenWithHeader>
      <ScrollContainer tabIndex={0} contentContainerStyle={styles.content}>
        <UploadReceiptDrawing width={scale(150)} height={scale(120)} />
        <H2 style={styles.centred}>{text(cashback.uploadReceipt)}</H2>
        <P style={styles.centred}>{text(cashback.imageGuidance)}</P>
        <P color={colors.TEXT_GREY_LIGHT} style={styles.centred}>
          {text(cashback.imageguidanceDesc)}
        </P>
      </ScrollContainer>
      <View style={styles.foot}>
        {isTooLarge && <FileTooLarge />}
        <Button onPress={takePhoto}>{text(cashback.takePhoto)}</Button>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={chooseFromLibrary}>
          {text(cashback.addReceiptFlow.chooseLibrary)}
        </Button>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={chooseFromFiles}>
          {text(cashback.addReceiptFlow.chooseFiles)}
        </Button>
      </View>
    </WhiteScreenWithHeader>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, ...centred, gap: sizes.SPACING_S, padding: sizes.SPACING_M },
  centred: { textAlign: 'center' },
  foot: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
});
