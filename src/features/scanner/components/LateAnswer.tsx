import messages, { useText } from '#/i18n/messages';
import { sizes } from '#/ui/theme/theme';
import { CameraBanner } from './CameraBanner';

/** Lets the user scan on while the service keeps them waiting. */
export function LateAnswer({ goOn }: { goOn: () => void }) {
  const text = useText();
  return (
    <CameraBanner
      message={text(messages.app.scanner.lateAnswer)}
      buttonText={text(messages.app.scanner.emptyBagSheet.primaryButton.text)}
      onPress={goOn}
      style={{ bottom: sizes.SPACING_M }}
    />
  );
}
