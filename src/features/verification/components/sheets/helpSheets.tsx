import { navigate } from '#/core/navigation/navigationService';
import { SETTINGS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Bold } from '#/ui/text/Bold';
import { PS } from '#/ui/text/Text';
import { Advice, AdviceSheet, type Closable } from './AdviceSheet';
import { TimeLeft } from './TimeLeft';

const texts = messages.app.phoneVerification;

type NewCode = {
  /** Seconds until a new code may be sent. */
  counter: number;
  requestNewCode: () => void;
  onOpenRequestCodeBS: () => void;
  onOpenGotCodeBS: () => void;
};

/** Sends a new code and asks whether it has come, or shows how long there is to wait. */
function chooseNewCode({ counter, requestNewCode, onOpenRequestCodeBS, onOpenGotCodeBS }: NewCode) {
  if (counter) return onOpenRequestCodeBS();
  // First, for a request that fails at once closes that sheet again.
  onOpenGotCodeBS();
  requestNewCode();
}

const VISIT_HELP = {
  label: texts.visitHelp,
  icon: 'contact',
  staysOpen: true,
  onPress: () => IntercomService.displayMessenger(),
} as const;

export function HelpBS(sheet: Closable) {
  const text = useText();
  return (
    <AdviceSheet
      {...sheet}
      title={messages.app.scan.help.title}
      primary={VISIT_HELP}
      secondary={{
        label: texts.aboutAccount,
        icon: 'document',
        staysOpen: true,
        onPress: () => IntercomService.openAboutYourAccount(),
      }}
    >
      <PS>{text(texts.askQuestion)}</PS>
    </AdviceSheet>
  );
}

type CheckPhoneProps = Closable & NewCode & { number: string; onOpenWrongPhoneBS: () => void };

export function CheckPhoneBS({ isVisible, onClose, number, onOpenWrongPhoneBS, ...newCode }: CheckPhoneProps) {
  const text = useText();
  return (
    <AdviceSheet
      isVisible={isVisible}
      onClose={onClose}
      title={texts.checkPhoneNumber}
      primary={{ label: texts.yesLooksGood, onPress: () => chooseNewCode(newCode) }}
      secondary={{ label: texts.noNotRight, onPress: onOpenWrongPhoneBS }}
    >
      <Advice>{text(texts.isThisYourNumber)}</Advice>
      <Bold>{number}</Bold>
    </AdviceSheet>
  );
}

function adviceFor(requestedAgain: boolean, isWaiting: boolean) {
  if (isWaiting) return requestedAgain ? texts.youCanRequestNew : texts.youCanRequestNewTimer;
  return requestedAgain ? undefined : texts.letsSendNew;
}

type RequestCodeProps = Closable & NewCode & { /** A new code has failed to come, too. */ requestedAgain: boolean };

export function RequestCodeBS({ isVisible, onClose, requestedAgain, ...newCode }: RequestCodeProps) {
  const text = useText();
  const isWaiting = newCode.counter > 0;
  const advice = adviceFor(requestedAgain, isWaiting);
  return (
    <AdviceSheet
      isVisible={isVisible}
      onClose={onClose}
      title={requestedAgain ? texts.wantToTryAgain : texts.requestNew}
      primary={{ label: texts.requestNew, icon: 'reload', disabled: isWaiting, onPress: () => chooseNewCode(newCode) }}
      secondary={requestedAgain ? VISIT_HELP : undefined}
    >
      {advice && <Advice>{text(advice)}</Advice>}
      {isWaiting && <TimeLeft seconds={newCode.counter} />}
    </AdviceSheet>
  );
}

export function WrongPhoneBS(sheet: Closable) {
  const text = useText();
  return (
    <AdviceSheet
      {...sheet}
      title={texts.wrongNumber}
      primary={{ label: texts.backToSettings, onPress: () => navigate(SETTINGS) }}
    >
      <Advice>{text(texts.thatExplaindIt)}</Advice>
    </AdviceSheet>
  );
}

type GotCodeProps = Closable & { number: string; onCodeMissing: () => void };

export function GotCodeBS({ number, onCodeMissing, ...sheet }: GotCodeProps) {
  const text = useText();
  return (
    <AdviceSheet
      {...sheet}
      title={texts.didYouGetCode}
      primary={{ label: texts.yesGotCode }}
      secondary={{ label: texts.nope, onPress: onCodeMissing }}
    >
      <Advice>
        {text(texts.sentCodeTo)}
        <Bold>{number}</Bold>
      </Advice>
      <Advice>{text(texts.didYouGetIt)}</Advice>
    </AdviceSheet>
  );
}

export function WrongCodeBS({ isVisible, onClose, code, ...newCode }: Closable & NewCode & { code: string }) {
  const text = useText();
  return (
    <AdviceSheet
      isVisible={isVisible}
      onClose={onClose}
      icon="info-filled"
      title={texts.didntWork}
      primary={{ label: texts.requestNew, icon: 'reload', onPress: () => chooseNewCode(newCode) }}
      secondary={{ label: texts.reenterCode }}
    >
      <Advice>
        {text(texts.youEntered)}
        <Bold>{code}</Bold>
      </Advice>
      <Advice>{text(texts.looksWrong)}</Advice>
    </AdviceSheet>
  );
}

export function CodeExpiredBS({ isVisible, onClose, code, ...newCode }: Closable & NewCode & { code: string }) {
  const text = useText();
  const label = newCode.counter ? texts.tryAgain : texts.requestNewCode;
  return (
    <AdviceSheet
      isVisible={isVisible}
      onClose={onClose}
      icon="info-filled"
      title={texts.codeExpired}
      primary={{ label, icon: 'reload', onPress: () => chooseNewCode(newCode) }}
    >
      <Advice>
        {text(texts.youEntered)}
        <Bold>{code}</Bold>
        {text(texts.sentMinutesAgo)}
      </Advice>
    </AdviceSheet>
  );
}
