import { StyleSheet, View } from 'react-native';
import { keyboard, useKeyboardHeight } from '#/platform/keyboard';
import { Touchable } from '#/ui/button/Touchable';
import { AboveKeyboard } from '#/ui/layout/AboveKeyboard';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** Last in a screen, it keeps the rest above the keyboard, and closes a number pad, which has no key for that. */
export function KeyboardBar({ closeText }: { closeText: string }) {
  const keyboardHeight = useKeyboardHeight();

  return (
    <AboveKeyboard>
      {keyboardHeight > 0 && (
        <View style={styles.bar}>
          <Touchable onPress={() => keyboard.hide()} style={styles.button}>
            <H5 color={colors.TEXT_GREEN}>{closeText}</H5>
          </Touchable>
        </View>
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'flex-end',
    borderTopWidth: 1,
    borderTopColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_GREY_MEDIUM,
  },
  button: { paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_S },
});
