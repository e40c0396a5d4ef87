import type { TextDescriptor } from '#/i18n/messages';

/** How a control reads and reports its field. Leaving it never changes the value, whatever `onBlur` is given. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- only the field's own control knows its type
export type FieldInput<Value = any> = {
  value?: Value;
  onChange?: (value: Value) => void;
  onFocus?: (event?: unknown) => void;
  onBlur?: (event?: unknown) => void;
};

export type FieldMeta = {
  /** The field has the focus. */
  active?: boolean;
  /** It has been left once, or a submission has failed on it. */
  touched?: boolean;
  /** Its value has been changed. */
  modified?: boolean;
  error?: string | TextDescriptor;
};
