import type { Action } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, type ReactNode } from 'react';
import type { AppNotice } from '#/core/appNotification/appNotificationSlice';
import type { UserActions } from '#/core/user/userSlice';
import { Form } from '#/ui/form/Form';
import { useFormStatus, type FormStatus } from '#/ui/form/useFormStatus';
import { useRequest } from '#/ui/useRequest';
import { validateCode } from '../verificationRules';

type Values = { code: string };

type Verdict = {
  /** What the user's record says. */
  isVerified: boolean;
  /** Called when a code of this form has made it so. */
  onVerified: () => void;
};

type Props = Verdict & {
  name: string;
  check: typeof UserActions.verifyPhone | typeof UserActions.verifyEmail;
  /** Tells a user who has left meanwhile that the code was right. */
  whenLeft: AppNotice;
  children: (form: FormStatus<Values>) => ReactNode;
};

/** The form around a `CodeField`. */
export function CodeForm({ name, check, whenLeft, children, ...verdict }: Props) {
  const { run: send } = useRequest<Values, unknown, Action>(check, () => whenLeft);
  return (
    <Form<Values> name={name} validate={validateCode} onSubmit={send}>
      {(form) => (
        <>
          {children(form)}
          <AwaitVerdict {...verdict} />
        </>
      )}
    </Form>
  );
}

/** An effect, so that an answer moves nobody who has left the screen. */
function AwaitVerdict({ isVerified, onVerified }: Verdict) {
  const isDone = useFormStatus().submitSucceeded && isVerified;
  const finish = useEffectEvent(onVerified);
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);
  return null;
}
