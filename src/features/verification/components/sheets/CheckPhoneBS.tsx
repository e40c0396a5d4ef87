import messages, { useText } from '#/i18n/messages';
import { Bold } from '#/ui/text/Bold';
import { Advice, AdviceSheet, type Closable } from './AdviceSheet';
import { chooseNewCode, type NewCode } from './chooseNewCode';

const texts = messages.app.phoneVerification;

type Props = Closable & NewCode & { number: string; onOpenWrongPhoneBS: () => void };

export function CheckPhoneBS({ isVisible, onClose, number, onOpenWrongPhoneBS, ...newCode }: Props) {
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
