import type { ComponentProps } from 'react';
import { Field } from '#/ui/form/Field';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { InputSelectWrapped } from '#/ui/inputs/select/InputSelect';
import type { SelectOption } from '#/ui/inputs/select/selectTypes';

type Props = Pick<ComponentProps<typeof InputSelectWrapped>, 'options' | 'customLabel' | 'RHSChildren'> & {
  name: string;
  label: string;
};

/** A select whose field holds the code of the chosen option. */
export function ChoiceField(props: Props) {
  const { submitting } = useFormStatus();
  return (
    <Field
      {...props}
      component={InputSelectWrapped}
      modalTitle={props.label}
      parse={({ value }: SelectOption) => value}
      disabled={submitting}
    />
  );
}
