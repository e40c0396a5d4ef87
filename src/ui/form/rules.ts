import type { CheckedField } from './createValidator';

/** Whether a typed text has a certain form. */
export type Test = (text: string) => boolean;

/** An emptied field that started with a value is still given. */
export const isGiven = ({ value }: CheckedField) => value !== undefined;

/** Without a test, any text but an empty one. */
export const isText =
  (test: Test = Boolean) =>
  ({ value }: CheckedField) =>
    typeof value === 'string' && test(value);

/** Leaves a missing value to the rule that asks for one. */
export const ifGiven = (test: Test) => (check: CheckedField) => !isGiven(check) || isText(test)(check);
