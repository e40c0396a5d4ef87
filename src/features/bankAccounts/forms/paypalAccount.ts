import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { required } from './rules';

export type PaypalKind = 'EMAIL' | 'PAYPAL_ID';

export type PaypalValues = { type?: PaypalKind; email?: string; paypalid?: string };

/** The service's id for PayPal among the banks. */
const PAYPAL_BANK = 1;

export const validatePaypalAccount = createValidator(({ type }) =>
  type === 'PAYPAL_ID'
    ? { paypalid: [required(messages.app.app.form.error.paypalidRequired)] }
    : { email: [required(messages.app.form.error.emailRequired)] },
);

export function toPaypalAccount({ type = 'EMAIL', email, paypalid }: PaypalValues) {
  const identifier = type === 'EMAIL' ? email : paypalid;
  return {
    name: identifier,
    bank: PAYPAL_BANK,
    accountNumber: identifier,
    paypal_receiver: identifier,
    paypal_recipient_type: type,
    accountClearing: '-',
    swift: '-',
    type: 'paypal',
  };
}
