import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { InputText, type InputTextProps } from '#/ui/inputs/InputText';
import { colors, sizes } from '#/ui/theme/theme';

export function NameField({ isActive, ...props }: InputTextProps & { isActive: boolean }) {
  const text = useText();
  return (
    <InputText
      aria-label={text(messages.app.houseHold.settings.inputLabel)}
      meta={{ active: isActive }}
      selectionColor={colors.TEXT_GREEN}
      {...props}
      wrapperStyle={[styles.frame, isActive && styles.active]}
    />
  );
}

const styles = StyleSheet.create({
  frame: {
    height: 48,
    paddingHorizontal: sizes.SPACING_S,
    borderWidth: 2,
    borderColor: colors.BACKGROUND_GREY_DARK,
    borderRadius: sizes.RADIUS_M,
  },
  active: { borderColor: colors.BACKGROUND_GREEN_MEDIUM },
});
