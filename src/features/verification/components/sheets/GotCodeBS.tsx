import messages, { useText } from '#/i18n/messages';
import { Bold } from '#/ui/text/Bold';
import { Advice, AdviceSheet, type Closable } from './AdviceSheet';

const texts = messages.app.phoneVerification;

type Props = Closable & { number: string; onCodeMissing: () => void };

export function GotCodeBS({ number, onCodeMissing, ...sheet }: Props) {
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
