import messages, { useText } from '#/i18n/messages';
import { Bold } from '#/ui/text/Bold';
import { Advice, AdviceSheet, type Closable } from './AdviceSheet';
import { chooseNewCode, type NewCode } from './chooseNewCode';

const texts = messages.app.phoneVerification;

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
