import { StyleSheet, View } from 'react-native';
import { TreasureChest } from '#/assets/illustrations/missionDrawings';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { Heading, P } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

type Props = { isVisible: boolean; onClose: () => void; header: string; body?: string };

/** Tells what a streak's treasure day brings. */
export function XTimeBSInfo({ isVisible, onClose, header, body }: Props) {
  const text = useText();
  return (
    <DynamicModal isVisible={isVisible} showCloseButtonHeader onCloseButtonPress={onClose} onClose={onClose}>
      <View style={styles.column}>
        <Heading style={[styles.centred, styles.title]}>{header}</Heading>
        <TreasureChest width={60} height={60} />
        <P style={styles.centred}>{body}</P>
      </View>
      <Button styleWrapper={styles.button} onPress={onClose}>
        {text(messages.app.commons.navigation.close)}
      </Button>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 24, marginBottom: 24, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  title: { marginHorizontal: 20 },
  button: { backgroundColor: colors.BACKGROUND_BLACK },
});
