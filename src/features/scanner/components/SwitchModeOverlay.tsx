import messages, { useText } from '#/i18n/messages';
import { CameraBanner } from './CameraBanner';

const { barcodeDetected } = messages.app.scanner.barcodeless;

/** In photo mode, offers the way back to barcodes when there is one in view. */
export function SwitchModeOverlay({ onToggleCamera }: { onToggleCamera: (isBarcodeless: boolean) => void }) {
  const text = useText();
  return (
    <CameraBanner
      message={text(barcodeDetected.title)}
      buttonText={text(barcodeDetected.button)}
      onPress={() => onToggleCamera(false)}
      style={{ top: 96 }}
    />
  );
}
