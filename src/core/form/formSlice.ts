import { actionSet } from '../store/actionSet';
import { on, sliceReducer } from '../store/sliceReducer';
import { UserActions } from '../user/userSlice';

export type FormValues = Record<string, unknown>;

/** The values of each open form by the form's name. */
export type FormState = Record<string, FormValues>;

/** The forms send these; workflows only listen. */
export const { actions: FormActions } = actionSet('Form/', {
  initialize: (form: string, values: FormValues) => ({ form, values }),
  change: (form: string, field: string, value: unknown) => ({ form, field, value }),
  close: (form: string) => ({ form }),
});

export const formReducer = sliceReducer<FormState>(
  {},
  on(FormActions.initialize, (state, { form, values }) => {
    state[form] = values;
  }),
  on(FormActions.change, (state, { form, field, value }) => {
    (state[form] ??= {})[field] = value;
  }),
  on(FormActions.close, (state, { form }) => {
    delete state[form];
  }),
  on(UserActions.logout, () => ({})),
);
