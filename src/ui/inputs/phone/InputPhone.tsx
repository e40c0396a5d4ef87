import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnMount } from '#/core/components/useOnMount';
import { DIAL_CODES, type DialCode } from '#/core/phone/DIAL_CODES';
import { normalizeNumberNoPlus, plainNumber } from '#/core/phone/parsePhoneNumber';
import { PhoneNumber } from '#/core/phone/PhoneNumber';
import type { FieldInput, FieldMeta } from '../../form/fieldBinding';
import { withInputWrapper } from '../withInputWrapper';
import { Opener } from './Opener';
import { PhoneNumberField } from './PhoneNumberField';

type Props = {
  /** Its value is the calling code followed by the national number, without "+" and separators. */
  input?: FieldInput<string>;
  meta?: FieldMeta;
  /** Regions to choose from; all when absent. */
  allowedCountries?: readonly string[];
  disabled?: boolean;
  modalTitle?: string;
  /** The region that an empty field starts with. */
  fallbackCountryCode?: string;
  'aria-label'?: string;
};

type Phone = { code: DialCode | null; number: string };

const join = ({ code, number }: Phone) => `${code?.value ?? ''}${plainNumber(number)}`;

function split(text: string, allowedCountries?: readonly string[]): Phone | undefined {
  const phone = new PhoneNumber(text);
  const label = phone.getCountryName();
  if (!phone.parsedFully || (allowedCountries && !allowedCountries.includes(label))) return undefined;
  return { code: { label, value: phone.getCountryCode() }, number: phone.getNumber() };
}

/** A stored number with a digit too few or too many is none, but has the calling code that it was typed with. */
function start(text: string, fallbackCountryCode?: string): Phone {
  const fallback = DIAL_CODES.find(({ label }) => label === fallbackCountryCode) ?? null;
  if (!text) return { code: fallback, number: '' };
  const number = normalizeNumberNoPlus(text);
  const code = [fallback, ...DIAL_CODES].find((one) => one && number.startsWith(one.value)) ?? null;
  return split(text) ?? { code, number: number.slice(code?.value.length) };
}

/**
 * Who puts "+46" before "701234567" passes by "+4", which with the 7 would be Norway's code. Until the user leaves the field
 * it may also be a "+" before a number that has its code.
 */
function isCodeUnfinished(typed: string, { code }: Phone, numberBefore: string) {
  // The first zero of "0046" has counted as the number's.
  const kept = [numberBefore, numberBefore.replace(/^0/, '')].find((one) => typed.endsWith(one)) ?? '';
  return typed.length - kept.length <= code!.value.length;
}

/** Reads the form's value when it appears; from then on only the user changes what it shows. */
export function InputPhone({
  input = {},
  meta,
  allowedCountries,
  disabled = false,
  modalTitle,
  fallbackCountryCode,
  'aria-label': name,
}: Props) {
  const [phone, setPhone] = useState(() => start(input.value ?? '', fallbackCountryCode));

  const change = (changed: Phone) => {
    setPhone(changed);
    input.onChange?.(join(changed));
  };
  /** A number with a "+" has its own calling code. */
  const readWhole = (number: string) => {
    const plain = plainNumber(number);
    return plain.startsWith('+') ? split(plain, allowedCountries) : undefined;
  };
  /** The number as it stood before a "+" came. */
  const bare = useRef(phone.number);
  const changeNumber = (number: string) => {
    const plain = plainNumber(number);
    const whole = readWhole(number);
    const shown = whole && !isCodeUnfinished(plain, whole, bare.current) ? whole : { ...phone, number };
    setPhone(shown);
    if (!plainNumber(shown.number).startsWith('+')) bare.current = plainNumber(shown.number);
    input.onChange?.(join(whole ?? shown));
  };
  const finish = () => {
    const whole = readWhole(phone.number) ?? phone;
    setPhone(whole);
    input.onBlur?.(join(whole));
  };

  useOnMount(() => {
    if (input.value && phone.code) input.onChange?.(join(phone));
  });

  return (
    <View style={styles.row}>
      <Opener
        input={{ value: phone.code, onChange: (code) => change({ ...phone, code }) }}
        allowedCountries={allowedCountries}
        disabled={disabled}
        modalTitle={modalTitle}
      />
      <PhoneNumberField
        aria-label={name}
        input={{
          value: phone.number,
          onChange: changeNumber,
          onFocus: input.onFocus,
          onBlur: finish,
        }}
        meta={meta}
        disabled={disabled}
        valueCountryCode={phone.code}
      />
    </View>
  );
}

export const InputPhoneWrapped = withInputWrapper(InputPhone);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', width: '100%' },
});
