import { useState, type Dispatch, type SetStateAction } from 'react';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { useLastGiven } from '#/core/components/useLastGiven';
import { useWhen } from '#/core/components/useWhen';
import { PHONE_VERIFICATION_ERROR } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { selectPhoneVerifyError } from '#/core/user/userSelectors';
import { nexmoConcurrentRequestNotice, UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { useResendPhoneCode } from '../../useResendPhoneCode';
import { CODE_LENGTH } from '../../verificationRules';
import { CheckPhoneBS, CodeExpiredBS, GotCodeBS, HelpBS, RequestCodeBS, WrongCodeBS, WrongPhoneBS } from './helpSheets';

const { WRONG_CODE, EXPIRED_CODE } = PHONE_VERIFICATION_ERROR;

export type SheetName = 'help' | 'checkPhone' | 'requestCode' | 'wrongPhone' | 'gotCode';

type Props = {
  number: string;
  /** What has been typed so far. */
  code?: string;
  shown?: SheetName;
  show: Dispatch<SetStateAction<SheetName | undefined>>;
  /** Called before one is asked for. */
  onNewCode: () => void;
};

/** Guides a user whose code doesn't come or doesn't work. */
export function PhoneCodeSheets({ number, code = '', shown, show, onNewCode }: Props) {
  const dispatch = useDispatch();
  const text = useText();
  const checkError = useSelect(selectPhoneVerifyError);
  const [requestedAgain, setRequestedAgain] = useState(false);

  useWhen(shown, () => keyboard.hide());

  /** By the time a sheet is gone, the next one may be open. */
  const close = (name: SheetName) => show((open) => (open === name ? undefined : open));
  const sheet = (name: SheetName) => ({ isVisible: shown === name, onClose: () => close(name) });

  const refusedCode = useLastGiven(code) ?? '';
  const refusalSheet = (error: string) => ({
    code: refusedCode,
    isVisible: checkError === error && code.length === CODE_LENGTH,
    onClose() {
      if (checkError !== error) return; // clearing it again would end a check that has begun since
      dispatch(UserActions.setVerifyPhoneError({ error: null }));
      dispatch(UserActions.verifyUserPhoneFail({ error: null }));
    },
  });

  const resend = useResendPhoneCode(number, (why) => {
    close('gotCode');
    const { auth, phoneVerification } = messages.app;
    const isUnderWay = why === nexmoConcurrentRequestNotice;
    const message = isUnderWay ? text(auth.validatePhone.phoneBeingVerified) : why || text(phoneVerification.notSent);
    dispatch(AppNotificationActions.addNotification({ message, icon: 'info-filled' }));
  });
  const newCode = {
    ...resend,
    requestNewCode() {
      onNewCode();
      void resend.requestNewCode();
    },
    onOpenRequestCodeBS: () => show('requestCode'),
    onOpenGotCodeBS: () => show('gotCode'),
  };

  function offerAnotherTry() {
    setRequestedAgain(true);
    show('requestCode');
  }

  return (
    <>
      <HelpBS {...sheet('help')} />
      <CheckPhoneBS
        {...sheet('checkPhone')}
        {...newCode}
        number={number}
        onOpenWrongPhoneBS={() => show('wrongPhone')}
      />
      <RequestCodeBS {...sheet('requestCode')} {...newCode} requestedAgain={requestedAgain} />
      <WrongPhoneBS {...sheet('wrongPhone')} />
      <GotCodeBS {...sheet('gotCode')} number={number} onCodeMissing={offerAnotherTry} />
      <WrongCodeBS {...refusalSheet(WRONG_CODE)} {...newCode} />
      <CodeExpiredBS {...refusalSheet(EXPIRED_CODE)} {...newCode} />
    </>
  );
}
