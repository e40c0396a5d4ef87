import { navigate } from '#/core/navigation/navigationService';
import { SETTINGS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Advice, AdviceSheet, type Closable } from './AdviceSheet';

const texts = messages.app.phoneVerification;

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
