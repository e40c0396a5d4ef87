import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CURRENCY_TYPES } from '#/core/constants';
import { TRANSLATION_NOT_TEXT_FOUND } from '#/i18n/messages';
import { entryStyle } from '#/ui/form/entryStyle';
import { fillBox, InputWrapper, type FramedProps } from '#/ui/form/InputWrapper';
import { TextBox } from '#/ui/inputs/TextBox';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { CashIcon } from './CashIcon';

type Props = FramedProps<{
  currencyType?: string;
  /** Called when the field gets the focus, and when it loses it. */
  isActive?: () => void;
  testAlignRight?: boolean;
  inputWrapper?: StyleProp<ViewStyle>;
  testID?: string;
}>;

/** These only set thousands apart. */
const BLANKS = /[\s'’٬]/g;
/** With its thousands set apart, as only a pasted one comes: "1,999.50", "1.999,50" or "1.234.567". */
const GROUPED = /^\d{1,3}([.,])\d{3}((\1\d{3})+|(\1\d{3})*(?!\1)[.,]\d+)$/;
/** Nobody means three decimals: "1,000" is a thousand. */
const THOUSANDS = /^[1-9]\d*([.,])\d{3}$/;

/** A comma, also an Arabic one, counts as the point, unless it sets thousands apart. A second point is not taken. */
export function normalizeAmount(typed: string) {
  const plain = typed.replace(BLANKS, '').replaceAll('،', ',');
  const [, thousands = ''] = GROUPED.exec(plain) ?? THOUSANDS.exec(plain) ?? [];
  const text = plain.replaceAll(thousands, '').replace(',', '.');
  const last = text.lastIndexOf('.');
  return last === text.indexOf('.') ? text : text.slice(0, last) + text.slice(last + 1);
}

const cutToCents = (text: string) => text.replace(/(\.\d\d)\d+$/, '$1');

/** Money has no fractions of a cent: a third decimal is not taken. Typed after two others it makes no thousands. */
export function normalizeCash(typed: string, before: string) {
  const isOneKey = [...typed].some((_, at) => typed.slice(0, at) + typed.slice(at + 1) === before);
  return cutToCents(normalizeAmount(isOneKey ? cutToCents(typed) : typed));
}

/** A form's field for an amount of Coins or money. It keeps the text as typed, and tells its error from the first key. */
export function InputCurrencyValue({
  currencyType = CURRENCY_TYPES.COINS,
  isActive,
  testAlignRight,
  inputWrapper,
  testID,
  ...frame
}: Props) {
  const { input, meta, label, disabled } = frame;
  const value = String(input?.value || '');
  const [active, setActive] = useState(false);
  const errorText = typeof meta?.error === 'string' ? meta.error.replace(TRANSLATION_NOT_TEXT_FOUND, '').trim() : '';

  const change = (typed: string) =>
    input?.onChange?.(currencyType === CURRENCY_TYPES.CASH ? normalizeCash(typed, value) : normalizeAmount(typed));

  const focus = (hasFocus: boolean) => {
    setActive(hasFocus);
    isActive?.();
  };

  return (
    <InputWrapper
      {...frame}
      meta={{ error: errorText || meta?.error, active, touched: meta?.modified }}
      showErrorText={meta?.error !== TRANSLATION_NOT_TEXT_FOUND}
    >
      {() => (
        <View style={[styles.row, inputWrapper]}>
          <CashIcon currencyType={currencyType} />
          <View style={styles.separator} />
          <TextBox
            testID={testID}
            accessibilityLabel={label}
            value={value}
            editable={!disabled}
            keyboardType="decimal-pad"
            autoCorrect={false}
            autoCapitalize="none"
            allowFontScaling={false}
            cursorColor={colors.TEXT_BLACK}
            selectionColor={colors.TEXT_GREY_MEDIUM}
            onChangeText={change}
            onFocus={() => focus(true)}
            onBlur={() => focus(false)}
            style={[styles.entry, disabled && styles.disabled, testAlignRight && styles.right]}
          />
        </View>
      )}
    </InputWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, ...inRow, gap: sizes.SPACING_S },
  separator: { width: 1, height: 20, backgroundColor: colors.BORDER_GREY },
  entry: { ...entryStyle, ...fillBox, flex: 1, minWidth: 0 },
  disabled: { color: colors.TEXT_GREY_LIGHT },
  right: { textAlign: 'right' },
});
