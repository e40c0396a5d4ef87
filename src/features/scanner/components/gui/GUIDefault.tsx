import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { BarcodeDrawing } from '../drawings/BarcodeDrawing';
import { BarcodelessGUIDefault } from './BarcodelessGUIDefault';
import type { GuiProps } from './guiVariants';
import { FRAME_SIZE, ScanFrame } from './ScanFrame';
import { TutorialScannerGUI } from './TutorialScannerGUI';

export function GUIDefault({ isBarcodeless }: GuiProps) {
  const text = useText();
  if (isBarcodeless) return <BarcodelessGUIDefault />;
  return (
    <>
      <ScanFrame />
      <TutorialScannerGUI source={BarcodeDrawing} style={styles.hint}>
        {text(messages.app.scanner.idel.hint)}
      </TutorialScannerGUI>
    </>
  );
}

const styles = StyleSheet.create({
  /** On the dimmed picture below the frame, where it can be read on any package. */
  hint: { position: 'absolute', top: '50%', marginTop: FRAME_SIZE / 2 + 24 },
});
