import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { useKeyboardHeight } from '#/platform/keyboard';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { AboveKeyboard } from '#/ui/layout/AboveKeyboard';
import { colors, sizes } from '#/ui/theme/theme';

type Props = {
  /** Something waits to be saved: the bar stays also without a keyboard on the screen. */
  isNeeded: boolean;
  saveText: string;
  canSave: boolean;
  onSave: () => void;
  onCancel: () => void;
};

/** Last in a screen, it rides on the keyboard. */
export function SaveBar({ isNeeded, saveText, canSave, onSave, onCancel }: Props) {
  const text = useText();
  const hasKeyboard = useKeyboardHeight() > 0;
  const look = { size: BUTTON_SIZE_TYPES.SMALL, styleWrapper: styles.button };
  return (
    <AboveKeyboard>
      {(isNeeded || hasKeyboard) && (
        <View style={styles.bar}>
          <Button
            {...look}
            styleWrapper={[styles.button, styles.cancel]}
            variant={BUTTON_VARIANTS.TRANSPARENT}
            onPress={() => onCancel()}
          >
            {text(messages.app.shoppingList.cancel)}
          </Button>
          <Button {...look} disabled={!canSave} onPress={() => onSave()}>
            {saveText}
          </Button>
        </View>
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 58,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: sizes.SPACING_BASE,
    borderTopWidth: 1,
    borderTopColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  button: { alignSelf: 'center', minWidth: 130, height: 40 },
  cancel: { minWidth: 0, flexBasis: 130, flexShrink: 1 },
});
