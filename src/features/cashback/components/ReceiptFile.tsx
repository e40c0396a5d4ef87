import { useEffect, useState } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { PdfView } from '#/platform/pdfView';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { Pressable } from '#/ui/button/Pressable';
import { isPdf } from '#/ui/photo/isPdf';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { PS } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';
import type { ReceiptPhotoFile } from '../receiptsSlice';

const { commons, receiptForm } = messages.app;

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
  const label = text(receiptForm.categories.photo);

  if (uri && !pdf) return <Photo key={uri} uri={uri} label={label} style={style} />;
  return (
    <View style={[styles.frame, style]}>
      {!uri || !pdf || uri === unreadable ? (
        <View style={styles.missing}>
          <Icon name="receipt" size={40} color={colors.TEXT_GREY_LIGHT} />
          <PS style={styles.centred}>{text(receiptForm.photoBlock.view.notShown)}</PS>
        </View>
      ) : (
        <PdfView uri={pdf} accessibilityLabel={label} onError={() => setUnreadable(uri)} style={styles.whole} />
      )}
    </View>
  );
}

/** Of a long receipt the frame shows a part. A press makes it as high as the photo. */
function Photo({ uri, label, style }: { uri: string; label: string; style?: StyleProp<ViewStyle> }) {
  const text = useText();
  const [ratio, setRatio] = useState(0);
  const [frame, setFrame] = useState({ width: 0, height: 0 });
  const [isWhole, setIsWhole] = useState(false);
  useEffect(() => {
    const keepPart = () => undefined;
    Image.getSize(uri, (width, height) => setRatio(height / width), keepPart);
  }, [uri]);

  const wholeHeight = frame.width * ratio;
  const isLong = wholeHeight > frame.height;
  const toggle = () => setIsWhole(!isWhole);
  return (
    <View
      style={[styles.frame, style, isWhole && { height: wholeHeight }]}
      onLayout={({ nativeEvent }) => !isWhole && setFrame(nativeEvent.layout)}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={!isLong}
        isOn={isWhole}
        onPress={toggle}
        style={styles.whole}
      >
        <Illustration source={{ uri }} resizeMode="cover" accessibilityLabel={label} style={styles.whole} />
      </Pressable>
      {isLong && (
        <CircleIconButton
          iconName={isWhole ? 'arrow-up' : 'arrow-down'}
          accessibilityLabel={text(isWhole ? commons.showLess : commons.showMore)}
          onPress={toggle}
          iconStyle={styles.arrow}
          styleWrapper={styles.toggle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.MAIN_GRAY_200 },
  whole: { width: '100%', height: '100%' },
  missing: { flex: 1, ...centred, gap: sizes.SPACING_XS, padding: sizes.SPACING_M },
  centred: { textAlign: 'center' },
  toggle: {
    position: 'absolute',
    top: sizes.SPACING_S,
    left: sizes.SPACING_S,
    boxShadow: '0 1px 6px rgba(16, 19, 24, 0.32)',
  },
  arrow: { color: colors.TEXT_BLACK },
});
