import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { PdfView } from '#/platform/pdfView';
import { isPdf } from '#/ui/photo/isPdf';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { ReceiptPhotoFile } from '../receiptsSlice';

function pdfAddress({ uri, base64, isPdf: isMarked }: Partial<ReceiptPhotoFile>) {
  if (uri && isPdf({ uri })) return uri;
  return isMarked ? `data:application/pdf;base64,${base64}` : undefined;
}

/** A receipt's photo or PDF, just picked or stored. `style` gives it its height. */
export function ReceiptFile({ file, style }: { file: Partial<ReceiptPhotoFile>; style?: StyleProp<ViewStyle> }) {
  const text = useText();
  const [unreadable, setUnreadable] = useState<string>();
  const { uri } = file;
  const pdf = pdfAddress(file);
  const label = text(messages.app.receiptForm.categories.photo);

  return (
    <View style={[styles.frame, style]}>
      {!uri || uri === unreadable ? (
        <View style={styles.missing}>
          <Icon name="receipt" size={40} color={colors.TEXT_GREY_LIGHT} />
          <PS style={styles.centred}>{text(messages.app.receiptForm.photoBlock.view.notShown)}</PS>
        </View>
      ) : pdf ? (
        <PdfView uri={pdf} accessibilityLabel={label} onError={() => setUnreadable(uri)} style={styles.whole} />
      ) : (
        <Illustration source={{ uri }} resizeMode="cover" accessibilityLabel={label} style={styles.whole} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.MAIN_GRAY_200 },
  whole: { width: '100%', height: '100%' },
  missing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_M },
  centred: { textAlign: 'center' },
});
