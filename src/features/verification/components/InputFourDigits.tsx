import { useEffect, useRef, useState } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextInput,
  type TextInputKeyPressEvent,
  type TextStyle,
} from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { focus } from '#/platform/focus';
import type { FieldInput, FieldMeta } from '#/ui/form/fieldBinding';
import { TextBox } from '#/ui/inputs/TextBox';
import { colors, font, sizes } from '#/ui/theme/theme';

const EMPTY = ['', '', '', ''];

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** The first box also takes a whole code, pasted or suggested by the keyboard. */
function withTyped(code: string[], index: number, typed: string) {
  if (index === 0 && typed.length === code.length) return code.map((_, at) => digitsOf(typed).charAt(at));
  return code.map((held, at) => (at === index ? typed.charAt(0) : held));
}

type Props = {
  input?: FieldInput<string>;
  meta?: FieldMeta;
  placeholder?: string;
  selectionColor?: ColorValue;
  /** Of every box. */
  styleWrapper?: StyleProp<TextStyle>;
  onSubmitEditing?: () => void;
};

/** Four boxes of one digit each, which hand the focus on. */
export function InputFourDigits({ input, meta, styleWrapper, ...boxProps }: Props) {
  const text = useText();
  const boxes = useRef<(TextInput | null)[]>([]);
  const [code, setCode] = useState(EMPTY);
  const [touched, setTouched] = useState(EMPTY.map(() => false));
  const hasError = Boolean(meta?.error) && touched.every(Boolean);

  useEffect(() => focus.startTyping(boxes.current[0] ?? null), []);

  function change(index: number, typed: string) {
    const changed = withTyped(code, index, typed);
    setCode(changed);
    setTouched(touched.map((was, at) => was || at === index));
    input?.onChange?.(digitsOf(changed.join('')));
    boxes.current[typed ? index + 1 : index - 1]?.focus();
  }

  /** From a box with a digit the deletion itself moves back. */
  function stepBack(index: number, event: TextInputKeyPressEvent) {
    if (event.nativeEvent.key !== 'Backspace' || code[index]) return;
    event.preventDefault(); // a browser would delete in the box that gets the focus
    boxes.current[index - 1]?.focus();
  }

  return (
    <View style={styles.row}>
      {code.map((digit, index) => (
        <TextBox
          {...boxProps}
          key={index}
          ref={(box) => void (boxes.current[index] = box)}
          aria-label={text(messages.app.verification.digit, { position: index + 1, count: code.length })}
          aria-invalid={hasError}
          value={digit}
          maxLength={index ? 1 : undefined}
          autoComplete={index ? 'off' : 'one-time-code'}
          autoCorrect={false}
          autoCapitalize="none"
          keyboardType="number-pad"
          submitBehavior="submit"
          blurOnSubmit={false}
          placeholderTextColor={colors.MAIN_GRAY_500}
          onChangeText={(typed) => change(index, typed)}
          onKeyPress={(event) => stepBack(index, event)}
          style={[styles.box, styleWrapper, hasError && styles.error]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: sizes.SPACING_S, direction: 'ltr' },
  box: {
    width: 56,
    height: 64,
    padding: 0,
    borderWidth: 1,
    borderRadius: sizes.RADIUS_M,
    borderColor: colors.BORDER_GREY,
    outlineColor: colors.BORDER_CONFIRM,
    color: colors.TEXT_BLACK,
    fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM,
    fontSize: font.FONT_SIZE_L,
    textAlign: 'center',
  },
  error: { borderColor: colors.BORDER_ERROR, outlineColor: colors.BORDER_ERROR },
});
