import type { FormApi } from 'final-form';
import { use, type PropsWithChildren } from 'react';
import { Form as FinalForm, useForm } from 'react-final-form';
import { ContextBridge } from '../sheet/ContextBridge';
import { ShownFields } from './ShownFields';

const nothing = () => undefined;
const NO_STATE = {};

/** Lets the sheets that are opened from a form hold fields of it. */
export function FormContextBridge({ children }: PropsWithChildren) {
  const shownFields = use(ShownFields);
  // Whoever provides a form pauses its validation on leaving; this form outlives the sheet.
  const form: FormApi = { ...useForm(), pauseValidation: nothing };
  return (
    <ContextBridge
      provide={(content) => (
        <ShownFields value={shownFields}>
          <FinalForm form={form} subscription={NO_STATE} onSubmit={nothing}>
            {() => content}
          </FinalForm>
        </ShownFields>
      )}
    >
      {children}
    </ContextBridge>
  );
}
