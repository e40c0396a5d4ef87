import { useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextInput, type TextStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import type { FieldInput, FieldMeta } from '#/ui/form/fieldBinding';
import { TextBox } from '#/ui/inputs/TextBox';
import { colors, font, sizes } from '#/ui/theme/theme';
import { CODE_LENGTH } from '../passwordRules';

type Props = { input?: FieldInput<string>; meta?: FieldMeta; styleWrapper?: StyleProp<TextStyle> };

const EMPTY = Array.from({ length: CODE_LENGTH }, () => ({ digit: '', isTouched: false }));

/** A box for each digit. The boxes have no limit of their own, which would cut a pasted or suggested code short. */
export function InputSixDigitsNew({ input, meta, styleWrapper }: Props) {
  const text = useText();
  const [boxes, setBoxes] = useState(EMPTY);
  const entries = useRef<(TextInput | null)[]>([]);
  const hasFailed = Boolean(meta?.error) && boxes.every(({ isTouched }) => isTouched);

  function change(index: number, typed: string) {
    const clean = typed.replace(/\s/g, '');
    const isWholeCode = clean.length === CODE_LENGTH;
    // A key in a filled box takes the old digit's place, on whichever side the cursor stood.
    const digit = clean.length > 1 ? clean.replace(boxes[index]?.digit ?? '', '').charAt(0) : clean;
    const next = boxes.map((box, at) => {
      if (isWholeCode) return { digit: clean.charAt(at), isTouched: true };
      return at === index ? { digit, isTouched: true } : box;
    });
    setBoxes(next);
    input?.onChange?.(next.map((box) => box.digit).join(''));
    entries.current[clean ? index + 1 : index - 1]?.focus();
  }

  return (
    <View style={styles.row}>
      {boxes.map(({ digit }, index) => (
        <TextBox
          key={index}
          ref={(entry) => void (entries.current[index] = entry)}
          aria-label={text(messages.app.form.field.codeDigit, { position: index + 1, length: CODE_LENGTH })}
          aria-invalid={hasFailed}
          value={digit}
          onChangeText={(typed) => change(index, typed)}
          onKeyPress={({ nativeEvent }) => {
            if (nativeEvent.key === 'Backspace' && !digit) entries.current[index - 1]?.focus();
          }}
          keyboardType="number-pad"
          autoComplete={index === 0 ? 'one-time-code' : 'off'}
          autoCorrect={false}
          autoCapitalize="none"
          allowFontScaling={false}
          blurOnSubmit={false}
          style={[styles.box, hasFailed && styles.failed, styleWrapper]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'center', gap: sizes.SPACING_XS },
  box: {
    flex: 1,
    minWidth: 0,
    maxWidth: 56,
    height: 56,
    borderWidth: 1,
    borderRadius: sizes.RADIUS_M,
    borderColor: colors.BORDER_GREY,
    color: colors.TEXT_BLACK,
    fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM,
    fontSize: font.FONT_SIZE_L,
    textAlign: 'center',
  },
  failed: { borderColor: colors.BRAND_RED },
});
