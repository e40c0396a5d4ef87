import { PhoneNumber } from '#/core/phone/PhoneNumber';
import { codeRules } from '#/features/signIn/credentialRules';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { isText } from '#/ui/form/rules';

const { invalidPhone, phoneCountryNotOffered, phoneRequired } = messages.app.form.error;

export const CODE_LENGTH = 4;

export const validateCode = createValidator({ code: codeRules(CODE_LENGTH) });

/** An empty list allows all. */
type Countries = readonly string[] | undefined;

/** Whether the phone input has left a typed "+" where it is, because the number's country can't be chosen. */
export function isFromElsewhere(phone: unknown, countries: Countries) {
  const { parsedFully, getCountryName } = new PhoneNumber(String(phone).split('+')[1] ?? '');
  return parsedFully && Boolean(countries?.length) && !countries?.includes(getCountryName());
}

export const validatePhone = createValidator<{ countries: Countries }>(({ phone }, { countries }) => ({
  phone: isFromElsewhere(phone, countries)
    ? [{ validator: () => false, message: phoneCountryNotOffered }]
    : [
        { validator: isText(), message: phoneRequired },
        { validator: isText((text) => /^\d+(-\d+)*$/.test(text) && text.length >= 5), message: invalidPhone },
      ],
}));
