import messages, { useText } from '#/i18n/messages';
import { BarcodeDrawing } from '../drawings/BarcodeDrawing';
import { BarcodelessGUIDefault } from './BarcodelessGUIDefault';
import type { GuiProps } from './guiVariants';
import { ScanFrame } from './ScanFrame';
import { TutorialScannerGUI } from './TutorialScannerGUI';

export function GUIDefault({ isBarcodeless }: GuiProps) {
  const text = useText();
  if (isBarcodeless) return <BarcodelessGUIDefault />;
  return (
    <ScanFrame>
      <TutorialScannerGUI source={BarcodeDrawing} isButtonVisible>
        {text(messages.app.scanner.idel.hint)}
      </TutorialScannerGUI>
    </ScanFrame>
  );
}
