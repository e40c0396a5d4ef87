import type { Action } from '@reduxjs/toolkit';
import { type ReactNode } from 'react';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { useWhen } from '#/core/components/useWhen';
import type { UserActions } from '#/core/user/userSlice';
import { useText, type TextDescriptor } from '#/i18n/messages';
import { Form } from '#/ui/form/Form';
import { useFormStatus, type FormStatus } from '#/ui/form/useFormStatus';
import { useRequest } from '#/ui/useRequest';
import { validateCode } from '../verificationRules';

type Values = { code: string };

type Props = {
  name: string;
  check: typeof UserActions.verifyPhone | typeof UserActions.verifyEmail;
  /** Says that the code was right, also to a user who has left meanwhile. */
  successText: TextDescriptor;
  /** What the user's record says. */
  isVerified: boolean;
  /** Called when a code of this form has made it so. `tell` posts the text. */
  onVerified: (tell: () => void) => void;
  children: (form: FormStatus<Values>) => ReactNode;
};

/** The form around a `CodeField`. */
export function CodeForm({ name, check, successText, isVerified, onVerified, children }: Props) {
  const dispatch = useDispatch();
  const text = useText();
  const notice = () => ({ message: text(successText), icon: 'check-circle' });
  const { run: send } = useRequest<Values, unknown, Action>(check, notice);
  const tell = () => void dispatch(AppNotificationActions.addNotification(notice()));
  return (
    <Form<Values> name={name} validate={validateCode} onSubmit={send}>
      {(form) => (
        <>
          {children(form)}
          <AwaitVerdict isVerified={isVerified} onVerified={() => onVerified(tell)} />
        </>
      )}
    </Form>
  );
}

/** An effect, so that an answer moves nobody who has left the screen. */
function AwaitVerdict({ isVerified, onVerified }: { isVerified: boolean; onVerified: () => void }) {
  const isDone = useFormStatus().submitSucceeded && isVerified;
  useWhen(isDone, onVerified);
  return null;
}
