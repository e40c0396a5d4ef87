import { useState } from 'react';
import type { FormValues } from '#/core/form/formSlice';
import type { FormErrors } from './createValidator';

/** Field errors that only the server knows. */
export type ServerCheck = {
  /** A change of these fields asks the server; so does every submission. */
  fields: readonly string[];
  /** Rejects with the errors that it found. Without a text they only stop a submission. */
  run: (values: FormValues) => Promise<unknown>;
};

/** Each answer counts for as long as the fields hold what it was asked about. */
export function useServerCheck({ fields, run }: ServerCheck = { fields: [], run: async () => undefined }) {
  const [answers, setAnswers] = useState<Record<string, FormErrors>>({});
  const requestKeyOf = (values: FormValues) => JSON.stringify(fields.map((field) => values[field]));

  return {
    requestKeyOf,
    errorsOf: (values: FormValues) => answers[requestKeyOf(values)],
    ask: async (values: FormValues) => {
      const answer = (errors: FormErrors) => setAnswers((known) => ({ ...known, [requestKeyOf(values)]: errors }));
      try {
        await run(values);
        answer({});
      } catch (errors) {
        answer(errors as FormErrors);
        throw errors;
      }
    },
  };
}
