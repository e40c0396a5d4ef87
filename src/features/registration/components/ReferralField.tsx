import { useDispatch } from 'react-redux';
import { selectDeepLinkReferralCode } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { useWhen } from '#/core/components/useWhen';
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

  useWhen(linkCode, (code) => {
    if (code === values.referralCode) return;
    setDraft(undefined);
    change('referralCode', code);
  });

  // Else the next start would bring back the link's. A refused one doesn't take its place.
  const accepted = acceptedCodes.includes(values.referralCode) && values.referralCode;
  useWhen(accepted, (code) => dispatch(AppActions.setDeepLinkReferralCode(code)));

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
      normalizeOnSubmit={takeDraft}
      draft={values.referralDraft}
      onChangeDraft={setDraft}
      onSave={() => change('referralCode', takeDraft())}
      acceptedCodes={acceptedCodes}
    />
  );
}
