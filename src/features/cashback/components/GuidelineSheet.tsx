import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { H5, Heading, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { InfoBox } from './InfoBox';

const { photoGuideline } = messages.app.coupons;

export const GuidelineItem = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.item}>
    <Icon name={icon} size={24} color={colors.TEXT_BLACK} />
    <H5 style={styles.words}>{text}</H5>
  </View>
);

/** What the photo of a receipt must show. */
export function GuidelineSheet({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const text = useText();
  return (
    <BottomModalWithContainer isVisible={isVisible} onClose={onClose}>
      <View style={styles.content}>
        <Heading style={styles.centred}>{text(photoGuideline.header)}</Heading>
        <PS style={styles.centred}>{text(photoGuideline.clearReceipt)}</PS>
        <GuidelineItem icon="store" text={text(photoGuideline.storeName)} />
        <GuidelineItem icon="calendar" text={text(photoGuideline.purchaseDate)} />
        <GuidelineItem icon="coupon" text={text(photoGuideline.validProduct)} />
        <GuidelineItem icon="receipt" text={text(photoGuideline.receiptNumber)} />
        <InfoBox color={colors.BACKGROUND_WARNING_LIGHT}>{text(photoGuideline.receiptWarning)}</InfoBox>
        <Border />
        <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={onClose}>
          {text(messages.app.commons.navigation.close)}
        </Button>
      </View>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', gap: sizes.SPACING_S },
  centred: { textAlign: 'center' },
  item: { ...inRow, gap: sizes.SPACING_S },
  words: { flex: 1 },
});
