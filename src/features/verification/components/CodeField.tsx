import { StyleSheet, View } from 'react-native';
import { Field } from '#/ui/form/Field';
import type { FieldInput } from '#/ui/form/fieldBinding';
import { FormError } from '#/ui/form/FormError';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { colors } from '#/ui/theme/theme';
import { InputFourDigits } from './InputFourDigits';

/** Only a refusal marks the boxes: a code that isn't complete yet is no error. */
function CodeBoxes({ input }: { input?: FieldInput<string> }) {
  const { error, submit } = useFormStatus();
  return (
    <View>
      <InputFourDigits
        input={input}
        meta={{ error }}
        placeholder="•"
        selectionColor={colors.TEXT_GREEN}
        onSubmitEditing={submit}
      />
      <FormError error={error} style={styles.centred} />
    </View>
  );
}

export const CodeField = () => <Field name="code" component={CodeBoxes} />;

const styles = StyleSheet.create({ centred: { textAlign: 'center' } });
