import type { FormValues } from '#/core/form/formSlice';
import type { FormatText, TextDescriptor, TextValues } from '#/i18n/messages';

export type CheckedField = { values: FormValues; field: string; value: unknown };

export type Rule = {
  /** Without one the rule reads `TRANSLATION_NOT_TEXT_FOUND`, which a form can tell from a real text. */
  message?: TextDescriptor | '';
  messageValues?: TextValues;
  validator: (check: CheckedField) => boolean;
};

export type Rules = { readonly [field: string]: readonly Rule[] | undefined };

/** Always the same rules, or those for the current values and whatever else the form gives. */
export type RuleSet<Props> = Rules | ((values: FormValues, props: Props) => Rules);

export type FormErrors = { readonly [field: string]: string | undefined };

type Intl = { formatMessage: FormatText };

/** Answers the error text of each field that fails. */
export type Validate<Props = unknown> = (values: FormValues, props: Props & { intl: Intl }) => FormErrors;

/** The messages of all rules that fail, in their order. */
export function getFieldErrorMsg(values: FormValues, field: string, rules: readonly Rule[], intl: Intl): string {
  return rules
    .filter(({ validator }) => !validator({ values, field, value: values[field] }))
    .map(({ message, messageValues }) => intl.formatMessage(message, messageValues))
    .reduce((text, message) => (text ? `${text} ${message}` : message), '');
}

/** Turns lists of rules into a form's `validate`. */
export const createValidator =
  <Props = unknown>(ruleSet: RuleSet<Props>): Validate<Props> =>
  (values, props) => {
    const rules = typeof ruleSet === 'function' ? ruleSet(values, props) : ruleSet;
    const errors = Object.entries(rules).map(([field, list = []]) => [
      field,
      getFieldErrorMsg(values, field, list, props.intl),
    ]);
    return Object.fromEntries(errors.filter(([, text]) => text));
  };
