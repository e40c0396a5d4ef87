import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { Touchable } from '#/ui/button/Touchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Heading, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const { title, add } = messages.app.shoppingModal;

type Props = { isVisible: boolean; onClose: () => void; handleAddManually: () => void; addFromHistory: () => void };

export function AddProductBottomSheet({ isVisible, onClose, handleAddManually, addFromHistory }: Props) {
  const text = useText();
  return (
    <BottomModalWithContainer isVisible={isVisible} onClose={onClose} styleContainer={styles.card}>
      <View style={[styles.row, styles.head]}>
        <Heading>{text(title)}</Heading>
        <CircleIconButton onPress={onClose} />
      </View>
      <Option icon="history" label={text(add.fromHistory)} onPress={addFromHistory} />
      <Option icon="edit" label={text(add.manually)} onPress={handleAddManually} />
    </BottomModalWithContainer>
  );
}

const Option = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={[styles.row, styles.option]}>
    <Icon name={icon} size={22} color={colors.TEXT_GREEN} />
    <PS style={styles.label}>{label}</PS>
  </Touchable>
);

const styles = StyleSheet.create({
  card: { padding: 0, paddingBottom: sizes.SPACING_M },
  row: { width: '100%', ...inRow, paddingHorizontal: sizes.SPACING_BASE },
  head: { justifyContent: 'space-between', paddingTop: 2, paddingBottom: sizes.SPACING_XS },
  option: { height: 56, gap: 10, borderTopWidth: 1, borderTopColor: colors.BACKGROUND_GREY_DARK },
  label: { flex: 1 },
});
