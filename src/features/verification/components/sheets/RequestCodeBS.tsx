import messages, { useText } from '#/i18n/messages';
import { Advice, AdviceSheet, type Closable } from './AdviceSheet';
import { chooseNewCode, type NewCode } from './chooseNewCode';
import { VISIT_HELP } from './HelpBS';
import { TimeLeft } from './TimeLeft';

const texts = messages.app.phoneVerification;

function adviceFor(requestedAgain: boolean, isWaiting: boolean) {
  if (isWaiting) return requestedAgain ? texts.youCanRequestNew : texts.youCanRequestNewTimer;
  return requestedAgain ? undefined : texts.letsSendNew;
}

type Props = Closable & NewCode & { /** A new code has failed to come, too. */ requestedAgain: boolean };

export function RequestCodeBS({ isVisible, onClose, requestedAgain, ...newCode }: Props) {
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
