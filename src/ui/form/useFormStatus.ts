import { useForm, useFormState } from 'react-final-form';
import type { FormValues } from '#/core/form/formSlice';

const subscription = {
  values: true,
  pristine: true,
  submitting: true,
  submitSucceeded: true,
  submitError: true,
  hasValidationErrors: true,
};

export type FormStatus<Values = FormValues> = {
  values: Values;
  /** Why the last submission failed, until the next change. */
  error?: string;
  /** A field that is shown has an error. */
  invalid: boolean;
  /** The fields hold what they started with. */
  pristine: boolean;
  submitting: boolean;
  /** The last submission went well, and nothing has been changed since. */
  submitSucceeded: boolean;
  submit: () => void;
  change: <Field extends keyof Values & string>(field: Field, value: Values[Field] | undefined) => void;
  /** Back to the start: its values, and no field touched. */
  reset: () => void;
};

/** The state of the form around a component. */
export function useFormStatus<Values = FormValues>(): FormStatus<Values> {
  const form = useForm<Values>();
  const state = useFormState<Values>({ subscription });
  return {
    values: state.values,
    error: state.submitError || undefined,
    invalid: Boolean(state.hasValidationErrors),
    pristine: Boolean(state.pristine),
    submitting: Boolean(state.submitting),
    submitSucceeded: Boolean(state.submitSucceeded),
    submit: () => void form.submit(),
    change: (field, value) => form.change(field, value as Values[typeof field]),
    reset: () => form.restart(),
  };
}
