import type { FormState, FormValues } from './formSlice';

/** What stands in the fields of the open form with this name; undefined when none is open. */
export const selectFormValues =
  (form: string) =>
  (state: { form: FormState }): FormValues | undefined =>
    state.form[form];
