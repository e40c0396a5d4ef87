import { ConfusedFlitt } from '#/assets/illustrations/ConfusedFlitt';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { useBackToScanner } from '../useBackToScanner';

const { title, description, button } = messages.app.scanner.addPackage.noPackage;

/** In place of a screen that was opened without a package. */
export function NoPackage() {
  const text = useText();
  const backToScanner = useBackToScanner();
  return (
    <WithHeaderAndDescription
      filled
      paddingTop={40}
      image={<ConfusedFlitt width={160} height={160} />}
      header={text(title)}
      description={text(description)}
    >
      <Button onPress={backToScanner}>{text(button)}</Button>
    </WithHeaderAndDescription>
  );
}
