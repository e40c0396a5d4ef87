import messages, { useText } from '#/i18n/messages';
import { Bold } from '#/ui/text/Bold';
import { Advice, AdviceSheet, type Closable } from './AdviceSheet';
import { chooseNewCode, type NewCode } from './chooseNewCode';

const texts = messages.app.phoneVerification;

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
