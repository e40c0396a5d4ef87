import { formError } from '#/api/rest/handleError';
import messages, { formatMessage } from '#/i18n/messages';
import type { Rule } from '#/ui/form/createValidator';

const { amountTooMuch } = messages.app.form.error;

/** NaN for all but digits with one point at most. */
export const readAmount = (amount: unknown) => (/^(\d+\.?\d*|\.\d+)$/.test(String(amount)) ? Number(amount) : NaN);

/** For the field that says where the amount goes. It has no text. */
export const requiredTargetRule: Rule = { validator: ({ value }) => Boolean(value) };

export const atLeast = (minimum: number, message: Rule['message']): Rule => ({
  validator: ({ value }) => readAmount(value) >= minimum,
  message,
  messageValues: { value: minimum },
});

/** Judges typed texts only, and keeps quiet while one ends with its point: `requireCovered` has the last word. */
export const withinBalance = (balance: number): Rule => ({
  validator: ({ value }) => typeof value !== 'string' || value.endsWith('.') || !(readAmount(value) > balance),
  message: amountTooMuch,
});

/** Ends a submission whose amount the balance doesn't cover. */
export function requireCovered(amount: unknown, balance: number) {
  if (!(readAmount(amount) <= balance)) throw formError({ errorStr: formatMessage(amountTooMuch) });
}
