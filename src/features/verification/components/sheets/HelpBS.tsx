import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { PS } from '#/ui/text/Text';
import { AdviceSheet, type Closable } from './AdviceSheet';

const texts = messages.app.phoneVerification;

export const VISIT_HELP = {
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
