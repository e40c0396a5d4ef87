import { CONFIRM_SCAN_SUCCESS_NAVIGATION_DELAY, SIDES } from '#/core/limits';
import { replace } from '#/core/navigation/navigationService';
import { SCANNER_RECEIPT } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Overlay } from '#/ui/blocks/Overlay';
import { ToasterSuccess } from '#/ui/toaster/toasters';
import { useAfter } from '#/core/time/useAfter';
import type { ControlScanToolkit } from './ControlScanToolkit';
import { SlideIn } from './SlideIn';

/** The packages are dropped off: their receipt follows. */
export function OverlayScanSuccess({ goToData }: ControlScanToolkit) {
  const text = useText();
  useAfter(true, CONFIRM_SCAN_SUCCESS_NAVIGATION_DELAY, () =>
    replace(SCANNER_RECEIPT, { scans: goToData?.scanData?.supportedMaterialScans ?? [] }),
  );
  return (
    <Overlay>
      <SlideIn side={SIDES.TOP}>
        <ToasterSuccess icon="check" title={text(messages.app.confirmScan.overlays.SCAN_SUCCESS.toaster.text)} />
      </SlideIn>
    </Overlay>
  );
}
