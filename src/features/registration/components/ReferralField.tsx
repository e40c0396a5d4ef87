import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { selectDeepLinkReferralCode } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { useSelect } from '#/core/store/useSelect';
import { referralCodeOf } from '#/features/signIn/registerForm';
import { Field } from '#/ui/form/Field';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { InputReferralCode } from './InputReferralCode';

/** The form's referral code. That of a friend's link takes its place whenever a new one arrives. */
export function ReferralField({ acceptedCodes }: { acceptedCodes: unknown[] }) {
  const dispatch = useDispatch();
  const linkCode = useSelect(selectDeepLinkReferralCode);
  const { values, change } = useFormStatus<{ referralCode?: string; referralDraft?: string }>();
  const setDraft = (draft?: string) => change('referralDraft', draft);

  const setReferralCode = useEffectEvent((code: string) => {
    if (code === values.referralCode) return;
    setDraft(undefined);
    change('referralCode', code);
  });
  useEffect(() => {
    if (linkCode) setReferralCode(linkCode);
  }, [linkCode]);

  // Else the next start would bring back the link's. A refused one doesn't take its place.
  const accepted = acceptedCodes.includes(values.referralCode) && values.referralCode;
  useEffect(() => {
    if (accepted) dispatch(AppActions.setDeepLinkReferralCode(accepted));
  }, [accepted, dispatch]);

  function takeDraft() {
    const code = referralCodeOf(values);
    setDraft(undefined);
    if (!code) dispatch(AppActions.setDeepLinkReferralCode(null));
    return code;
  }

  return (
    <Field
      name="referralCode"
      component={InputReferralCode}
      tidy={takeDraft}
      draft={values.referralDraft}
      onChangeDraft={setDraft}
      onSave={() => change('referralCode', takeDraft())}
      acceptedCodes={acceptedCodes}
    />
  );
}
