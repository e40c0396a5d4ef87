import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { InputText } from '#/ui/inputs/InputText';
import { scale } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { LONGEST_NAME } from '../productValues';
import { CountBadge } from './CountBadge';

type Props = { isOpen: boolean; name: string; setName: (name: string) => void; onSubmit: () => void };

/** Looks like the row that the new list will get. */
export function NewListInput({ isOpen, name, setName, onSubmit }: Props) {
  const label = useText()(messages.app.houseHold.settings.inputLabel);
  if (!isOpen) return null;
  return (
    <View style={styles.row}>
      <CountBadge />
      <InputText
        autoFocus
        aria-label={label}
        returnKeyType="done"
        placeholder={label}
        value={name}
        onChangeText={setName}
        onSubmitEditing={onSubmit}
        maxLength={LONGEST_NAME}
        wrapperStyle={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 64,
    ...inRow,
    gap: sizes.SPACING_XS,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
  field: { width: scale(270) },
});
