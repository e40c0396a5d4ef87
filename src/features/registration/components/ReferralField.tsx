import { useEffect, useEffectEvent } from 'react';
import { selectDeepLinkReferralCode } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { Field } from '#/ui/form/Field';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { InputReferralCode } from './InputReferralCode';

/** The form's referral code. That of a friend's link takes its place whenever a new one arrives. */
export function ReferralField({ acceptedCodes }: { acceptedCodes: unknown[] }) {
  const linkCode = useSelect(selectDeepLinkReferralCode);
  const { change } = useFormStatus();
  const setReferralCode = useEffectEvent((code: string) => change('referralCode', code));
  useEffect(() => {
    if (linkCode) setReferralCode(linkCode);
  }, [linkCode]);

  return <Field name="referralCode" component={InputReferralCode} acceptedCodes={acceptedCodes} />;
}
