import { StyleSheet } from 'react-native';
import type { DialCode } from '#/core/phone/DIAL_CODES';
import { colors } from '../../theme/theme';
import { InputText, type InputTextProps } from '../InputText';

const SAMPLES: Record<string, string> = {
  DK: '32 123 456',
  FI: '41 2345678',
  NO: '406 12 345',
  GB: '77 1234 5678',
  US: '415 5551234',
};

type Props = InputTextProps & { valueCountryCode: DialCode | null };

export const PhoneNumberField = ({ valueCountryCode, ...props }: Props) => (
  <InputText
    keyboardType="number-pad"
    textContentType="telephoneNumber"
    autoComplete="tel"
    placeholder={SAMPLES[valueCountryCode?.label ?? ''] ?? '701 234 567'}
    placeholderTextColor={colors.TEXT_GREY_LIGHT}
    {...props}
    wrapperStyle={styles.field}
  />
);

const styles = StyleSheet.create({
  field: { flex: 1, width: 'auto' },
});
