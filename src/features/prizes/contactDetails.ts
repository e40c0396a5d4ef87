import type { ClaimLotteryPrizeContactDetailsFormat } from '#/api/proto/tobrin/gamification/v1/lottery';
import { plainNumber } from '#/core/phone/parsePhoneNumber';
import { emailRules } from '#/features/signIn/credentialRules';
import messages, { type TextDescriptor } from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { ifGiven, isText } from '#/ui/form/rules';

export type ContactDetails = Omit<ClaimLotteryPrizeContactDetailsFormat, 'dateOfBirth'>;

const { error } = messages.app.form;

const filled = (message: TextDescriptor) => [{ validator: isText((text) => Boolean(text.trim())), message }];

/** With its calling code or without: whoever brings the prize is in the same country. */
const isDialled = (text: string) => !text.trim() || /^\+?\d{5,15}$/.test(plainNumber(text));

export const validateContactDetails = createValidator({
  fullname: filled(error.accountFullNameIsRequired),
  displayname: filled(messages.app.challenges.shipping.displayNameRequired),
  email: emailRules,
  phone: [...filled(error.phoneRequired), { validator: ifGiven(isDialled), message: error.invalidPhone }],
  address: filled(error.accountStreetIsRequired),
  postalCode: filled(error.accountZIPIsRequired),
  city: filled(error.accountCityIsRequired),
  country: filled(error.accountCountryIsRequired),
});
