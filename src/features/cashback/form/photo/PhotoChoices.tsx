import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { cardStyle } from '#/ui/modal/cardStyle';
import { Modal } from '#/ui/modal/Modal';
import { FN, Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { formStyles } from '../formStyles';
import type { usePhotoChoices } from './usePhotoChoices';

const { TERTIARY, QUATERNARY } = BUTTON_VARIANTS;
const { addReceiptFlow } = messages.app.cashback;
const { receipt } = messages.app.coupons;

type Props = ReturnType<typeof usePhotoChoices>['choices'] & { tellsLimit?: boolean };

/** Asks where the receipt is to come from. */
export function PhotoChoices({ isVisible, tellsLimit, close, takePhoto, chooseFromLibrary, chooseFromFiles }: Props) {
  const text = useText();
  const answers = [
    { label: receipt.takePhoto, variant: TERTIARY, onPress: takePhoto },
    { label: addReceiptFlow.chooseLibrary, variant: TERTIARY, onPress: chooseFromLibrary },
    { label: addReceiptFlow.chooseFiles, variant: TERTIARY, onPress: chooseFromFiles },
    { label: messages.app.commons.navigation.close, variant: QUATERNARY, onPress: close },
  ];
  return (
    <Modal
      isVisible={isVisible}
      backdropOpacity={0.4}
      onBackButtonPress={close}
      styleContainer={[cardStyle, styles.card]}
    >
      <View style={styles.words}>
        <Heading style={formStyles.centred}>{text(addReceiptFlow.title)}</Heading>
        <PS style={formStyles.centred}>{text(addReceiptFlow.desc)}</PS>
        {tellsLimit && (
          <FN color={colors.TEXT_GREY_LIGHT} style={formStyles.centred}>
            {text(receipt.maxFileSize)}
          </FN>
        )}
      </View>
      {answers.map(({ label, ...button }) => (
        <Fragment key={label.id}>
          <Border />
          <Button {...button}>{text(label)}</Button>
        </Fragment>
      ))}
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { width: 300, maxWidth: '100%' },
  words: { gap: sizes.SPACING_XS, paddingTop: sizes.SPACING_XS, paddingBottom: sizes.SPACING_BASE },
});
