import { useState } from 'react';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import type { FormValues } from '#/core/form/formSlice';
import messages, { useText } from '#/i18n/messages';
import type { ServerCheck } from '#/ui/form/useServerCheck';
import { asyncValidate } from './asyncValidate';

const fields = ['referralCode'];

/** A form's check of the referral code, and the codes that the service has accepted so far. */
export function useReferralCheck() {
  const text = useText();
  const [acceptedCodes, setAcceptedCodes] = useState<unknown[]>([]);

  const run = (values: FormValues) =>
    asyncValidate(values).then(
      () => setAcceptedCodes((codes) => [...codes, values.referralCode]),
      (errors) => {
        const referralCode = getValueFromPath<string>(errors, 'referralCode');
        // The second part is for a submission that stops here, which has to say why.
        throw {
          referralCode,
          errors: { _error: referralCode ?? text(messages.app.register.InputReferralCode.unchecked) },
        };
      },
    );

  return { serverCheck: { fields, run } satisfies ServerCheck, acceptedCodes };
}
