import { Field } from '#/ui/form/Field';
import type { FieldInput } from '#/ui/form/fieldBinding';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { colors } from '#/ui/theme/theme';
import { InputFourDigits } from './InputFourDigits';

/** Only a refusal marks the boxes: a code that isn't complete yet is no error. */
function CodeBoxes({ input }: { input?: FieldInput<string> }) {
  const { error, submit } = useFormStatus();
  return (
    <InputFourDigits
      input={input}
      meta={{ error }}
      placeholder="•"
      selectionColor={colors.TEXT_GREEN}
      onSubmitEditing={submit}
    />
  );
}

export const CodeField = () => <Field name="code" component={CodeBoxes} />;
