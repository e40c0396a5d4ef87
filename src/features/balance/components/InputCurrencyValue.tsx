import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CURRENCY_TYPES } from '#/core/constants';
import { TRANSLATION_NOT_TEXT_FOUND } from '#/i18n/messages';
import { inputTextStyle } from '#/ui/form/inputTextStyle';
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

/** These only set thousands apart, or come along unseen. */
const BLANKS = /[\s'’٬\p{Cf}]/gu;
/** What stands for the cents in "100:-" and "100,-". */
const NO_CENTS = /[.,:][-–]+(?=\D*$)/;
/** A copied amount brings its currency along: "$1,250.50", "1.250,50 kr." or "US$ 20". */
const MARK = '(?:[A-Z]{0,2}\\p{Sc}|[A-Z]{3}|[Kk]r\\.?|zł|lei|TL|Br|руб\\.?|د\\.إ\\.)';
const WITH_CURRENCY = new RegExp(`^(?:${MARK}([\\d.,]+)|([\\d.,]+)${MARK})$`, 'u');
/** With its thousands set apart, as only a pasted one comes: "1,999.50", "1.999,50" or "1.234.567". */
const GROUPED = /^\d{1,3}([.,])\d{3}((\1\d{3})+|(\1\d{3})*(?!\1)[.,]\d+)$/;
/** Nobody means three decimals: "1,000" is a thousand. */
const THOUSANDS = /^[1-9]\d*([.,])\d{3}$/;

/** A comma, also an Arabic one, counts as the point, unless it sets thousands apart. A second point is not taken. */
export function normalizeAmount(typed: string) {
  const written = typed.replace(BLANKS, '').replaceAll('،', ',').replace(NO_CENTS, '');
  const plain = written.replace(WITH_CURRENCY, '$1$2');
  const [, thousands = ''] = GROUPED.exec(plain) ?? THOUSANDS.exec(plain) ?? [];
  const text = plain.replaceAll(thousands, '').replace(',', '.');
  const last = text.lastIndexOf('.');
  return last === text.indexOf('.') ? text : text.slice(0, last) + text.slice(last + 1);
}

const cutToCents = (text: string) => text.replace(/(\.\d\d)\d+$/, '$1');

/** Money has no fractions of a cent: a third decimal is not taken. Typed after two others it makes no thousands. */
export function normalizeCash(typed: string, before: string) {
  // A phone may still show the comma for which the form has a point.
  const text = before.includes('.') && !typed.includes('.') ? typed.replace(',', '.') : typed;
  const isOneKey = [...text].some((_, at) => text.slice(0, at) + text.slice(at + 1) === before);
  return cutToCents(normalizeAmount(isOneKey ? cutToCents(text) : typed));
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

  /** A phone that has hung tells of several keys before it draws. */
  const last = useRef(value);
  useLayoutEffect(() => void (last.current = value));

  function change(typed: string) {
    last.current = currencyType === CURRENCY_TYPES.CASH ? normalizeCash(typed, last.current) : normalizeAmount(typed);
    input?.onChange?.(last.current);
  }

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
  entry: { ...inputTextStyle, ...fillBox, flex: 1, minWidth: 0 },
  disabled: { color: colors.TEXT_GREY_LIGHT },
  right: { textAlign: 'right' },
});
