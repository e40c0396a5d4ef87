import type { Decorator, Mutator } from 'final-form';
import type { Dispatch } from '@reduxjs/toolkit';
import { FormActions } from '#/core/form/formSlice';
import { isSecret, withoutSecrets } from '#/services/withoutSecrets';

const forgetSubmission: Mutator = (_args, { formState }) => {
  formState.submitFailed = false;
  formState.submitSucceeded = false;
  delete formState.submitError;
  delete formState.submitErrors;
};

/** What has been typed counts as finished, although its box has the focus still. */
const touchActiveField: Mutator = (_args, { fields, formState: { active } }) => {
  const field = active && fields[active];
  if (field && field.modified) field.touched = true;
};

export const formMutators = { forgetSubmission, touchActiveField };

/** Mirrors a form into the store, but for its passwords, and ends the news of its last submission with the next change. */
export const mirrorForm =
  (name: string, dispatch: Dispatch, keepValues: boolean): Decorator =>
  (form) => {
    const { change, initialize, reset } = form;
    const mirror = () => dispatch(FormActions.initialize(name, withoutSecrets(form.getState().values)));

    form.change = (field, value) => {
      change(field, value);
      form.mutators.forgetSubmission?.();
      if (!isSecret(String(field))) dispatch(FormActions.change(name, field, value));
    };
    form.initialize = (values) => {
      initialize(values);
      mirror();
    };
    // Else a form that keeps what was changed would keep what it is to take back.
    form.reset = (values) => {
      form.setConfig('keepDirtyOnReinitialize', false);
      reset(values);
      form.setConfig('keepDirtyOnReinitialize', true);
      mirror();
    };
    mirror();

    return () => {
      Object.assign(form, { change, initialize, reset });
      if (!keepValues) dispatch(FormActions.close(name));
    };
  };
