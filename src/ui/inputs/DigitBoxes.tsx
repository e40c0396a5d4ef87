import { useEffect, useRef, useState } from 'react';
import {
  Platform,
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
import type { FieldInput, FieldMeta } from '../form/fieldBinding';
import { colors, font, outlined, sizes } from '../theme/theme';
import { TextBox } from './TextBox';

export type CodeInputProps = {
  input?: FieldInput<string>;
  meta?: FieldMeta;
  placeholder?: string;
  selectionColor?: ColorValue;
  /** Of every box. */
  styleWrapper?: StyleProp<TextStyle>;
  onSubmitEditing?: () => void;
};

type Props = CodeInputProps & {
  length: number;
  /** What the boxes hold once the text of one has changed. */
  withTyped: (code: string[], index: number, typed: string) => string[];
  /** Of all boxes but the first, which takes a whole code, pasted or suggested by the keyboard. */
  maxLength?: number;
};

/** In a browser, by this mark, `platform/keys` lets a digit replace the old one. */
const DIGIT_BOX = { dataSet: { digit: '' } } as object;

export const digitsOf = (text: string) => text.replace(/\D/g, '');

/**
 * A box for each digit of a code. They hand the focus on, and show an error once all have been changed. A form that is
 * reset empties them.
 */
export function DigitBoxes({ length, withTyped, maxLength, input, meta, styleWrapper, ...boxProps }: Props) {
  const text = useText();
  const boxes = useRef<(TextInput | null)[]>([]);
  const [code, setCode] = useState(Array<string>(length).fill(''));
  const [touched, setTouched] = useState(code.map(() => false));
  const hasError = Boolean(meta?.error) && touched.every(Boolean);
  const isEmpty = !code.some(Boolean);
  const [lastValue, setLastValue] = useState(input?.value);
  if (input?.value !== lastValue) {
    setLastValue(input?.value);
    if (!input?.value && !isEmpty) {
      setCode(code.map(() => ''));
      setTouched(code.map(() => false));
    }
  }

  useEffect(() => focus.startTyping(boxes.current[0] ?? null), []);
  useEffect(() => {
    if (isEmpty && boxes.current.some((box) => box?.isFocused())) boxes.current[0]?.focus();
  }, [isEmpty]);

  /** The box whose deletion has led to the one before. The next digit is meant for it, as in a text. */
  const emptied = useRef<number>(undefined);

  function change(index: number, typed: string) {
    const areDigits = typed !== '' && typed === digitsOf(typed);
    const held = code[index]!;
    const isForNext = areDigits && typed.length < length && held !== '' && emptied.current === index + 1;
    emptied.current = typed ? undefined : index;
    if (isForNext) return change(index + 1, typed.replace(held, '') || held);
    const changed = withTyped(code, index, typed);
    setCode(changed);
    setTouched(touched.map((was, at) => was || changed[at] !== code[at]));
    input?.onChange?.(digitsOf(changed.join('')));
    if (!typed) boxes.current[index - 1]?.focus();
    else if (areDigits) boxes.current[Math.min(index + 1, length - 1)]?.focus(); // not after a letter
  }

  /** Phones tell of a key before the change that it makes or after it, and may tell of it twice. */
  function pressKey(index: number, event: TextInputKeyPressEvent) {
    const { key } = event.nativeEvent;
    if (key === 'Backspace') {
      event.preventDefault(); // a browser would delete in the box that gets the focus
      // With the cursor before the digit there is no change either.
      if (code[index]) change(index, '');
      else boxes.current[index - 1]?.focus();
    }
    if (key !== code[index]) return;
    // Android tells of no change when the digit stays the same, and an iPhone of none in a full box.
    if (Platform.OS === 'android' && emptied.current === index + 1) change(index, key);
    else if (Platform.OS !== 'web') boxes.current[index + 1]?.focus();
  }

  /** Who presses a box means that one. The press stays with the box. */
  function hearPress() {
    emptied.current = undefined;
    return false;
  }

  return (
    <View style={styles.row} onStartShouldSetResponderCapture={hearPress}>
      {code.map((digit, index) => (
        <TextBox
          {...boxProps}
          {...DIGIT_BOX}
          key={index}
          ref={(box) => void (boxes.current[index] = box)}
          autoFocus={!index && Platform.OS !== 'web'}
          aria-label={text(messages.app.form.field.codeDigit, { position: index + 1, length })}
          aria-invalid={hasError}
          value={digit}
          maxLength={index ? maxLength : undefined}
          autoComplete={index ? 'off' : 'one-time-code'}
          autoCorrect={false}
          autoCapitalize="none"
          allowFontScaling={false}
          selectTextOnFocus // so that a key replaces the digit of a wrong code
          keyboardType="number-pad"
          submitBehavior="submit"
          blurOnSubmit={false}
          placeholderTextColor={colors.MAIN_GRAY_500}
          onChangeText={(typed) => change(index, typed)}
          onKeyPress={(event) => pressKey(index, event)}
          style={[styles.box, styleWrapper, hasError && styles.error]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'center', gap: sizes.SPACING_XS, direction: 'ltr' },
  box: {
    flex: 1,
    minWidth: 0,
    maxWidth: 56,
    height: 60,
    padding: 0,
    ...outlined,
    borderRadius: sizes.RADIUS_M,
    outlineColor: colors.BORDER_CONFIRM,
    color: colors.TEXT_BLACK,
    fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM,
    fontSize: font.FONT_SIZE_L,
    textAlign: 'center',
  },
  error: { borderColor: colors.BORDER_ERROR, outlineColor: colors.BORDER_ERROR },
});
