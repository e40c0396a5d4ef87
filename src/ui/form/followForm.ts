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

export const formMutators = { forgetSubmission };

/** Mirrors a form into the store, but for its passwords, and ends the news of its last submission with the next change. */
export const followForm =
  (name: string, dispatch: Dispatch, keepValues: boolean): Decorator =>
  (form) => {
    const { change, initialize } = form;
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
    mirror();

    return () => {
      Object.assign(form, { change, initialize });
      if (!keepValues) dispatch(FormActions.close(name));
    };
  };
