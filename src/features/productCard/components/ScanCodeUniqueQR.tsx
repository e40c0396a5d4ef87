import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Illustration } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { H4, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';

type Props = { scanData?: ProductScan; title?: ReactNode; description?: ReactNode; onClose?: () => void };

/** Asks for the QR code that a package carries beside its barcode. */
export function ScanCodeUniqueQR({ scanData, title, description, onClose }: Props) {
  const text = useText();
  return (
    <View style={styles.column}>
      <View style={styles.picture}>
        <Illustration
          source={immutablePicture(scanData?.image)}
          isVisible={Boolean(scanData?.image)}
          resizeMode="contain"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <H4 style={styles.centred}>{title}</H4>
      <P color={colors.TEXT_GREY_LIGHT} style={[styles.centred, styles.description]}>
        {description}
      </P>
      <Button styleWrapper={styles.button} onPress={onClose}>
        {text(messages.app.commons.navigation.text.gotIt)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    width: '100%',
    alignItems: 'center',
    paddingBottom: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  picture: { width: '100%', maxWidth: 400, height: 200, marginBottom: sizes.SPACING_BASE },
  centred: { textAlign: 'center' },
  description: { marginTop: sizes.SPACING_XS },
  button: { marginTop: sizes.SPACING_M },
});
