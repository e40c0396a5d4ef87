import type { ReactNode } from 'react';
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { COUNTRIES } from '#/core/config/locales';
import { toLatinDigits } from '#/core/text/toLatinDigits';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { InputSelect } from '#/ui/form/InputSelect';
import { InputText } from '#/ui/form/InputText';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { splitFlag } from '#/ui/picture/splitFlag';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { field } = messages.app.form;

export function CountryField() {
  const text = useText();
  const options = COUNTRIES.map(({ label, value }) => ({ ...splitFlag(text(label)), value }));
  return <Field name="country_code" component={InputSelect} label={text(field.country)} options={options} />;
}

type TextFieldProps = {
  name: string;
  label: TextDescriptor;
  testID?: string;
  autoComplete?: TextInputProps['autoComplete'];
  /** Within a `FieldRow`. */
  flex?: number;
};

/** For names and addresses. */
export function TextField({ label, flex, ...props }: TextFieldProps) {
  const text = useText();
  return (
    <Field
      {...props}
      component={InputText}
      label={text(label)}
      autoCapitalize="words"
      style={flex ? { flex } : undefined}
    />
  );
}

export const FieldRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

type AccountNumberProps = {
  country: string;
  hasClearing: boolean;
  isIban: boolean;
  /** Says that hyphens and spaces are to be left out. */
  hasHint: boolean;
  placeholder?: string;
  /** Of an account number of that country. */
  length?: number;
  clearingTestId: string;
  numberTestId: string;
};

/** The account number, beside its clearing number where there is one, and a note on them. */
export function AccountNumberFields({
  country,
  hasClearing,
  isIban,
  hasHint,
  placeholder,
  length,
  clearingTestId,
  numberTestId,
}: AccountNumberProps) {
  const text = useText();
  const note =
    country === 'SE'
      ? text(field.accountClearingDescription)
      : length && text(field.accountNumberValidationNote, { accountNumber: length });
  return (
    <View style={styles.numbers}>
      <FieldRow>
        {hasClearing && (
          <Field
            name="accountClearing"
            component={InputText}
            label={text(field.accountClearing)}
            placeholder="1234"
            normalizator={toLatinDigits}
            testID={clearingTestId}
            style={styles.clearing}
          />
        )}
        <Field
          name="accountNumber"
          component={InputText}
          label={isIban ? 'IBAN' : text(field.accountNumber)}
          description={hasHint ? text(field.accountNumberDesc) : undefined}
          placeholder={placeholder}
          autoCapitalize="characters"
          normalizator={toLatinDigits}
          keyboardType={isIban ? 'default' : 'number-pad'}
          testID={numberTestId}
          style={styles.number}
        />
      </FieldRow>
      {note ? <PS color={colors.TEXT_GREY_LIGHT}>{note}</PS> : null}
    </View>
  );
}

export function SubmitButton({ label, testId }: { label: TextDescriptor; testId?: string }) {
  const text = useText();
  const { invalid, submitting, submit } = useFormStatus();
  return (
    <Button testId={testId} disabled={invalid} inProgress={submitting} onPress={submit}>
      {text(label)}
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: sizes.SPACING_XS },
  numbers: { gap: sizes.SPACING_XS },
  clearing: { width: 132 },
  number: { flex: 1 },
});
