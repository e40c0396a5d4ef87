import { useState } from 'react';
import { SCANNER_STATUSES } from '#/core/constants';
import { useHasLasted } from '#/core/time/useHasLasted';
import type { Photo } from '#/platform/camera';
import { useKeepAwake } from '#/platform/useKeepAwake';
import { BarcodeScannerStatuses } from './camera/BarcodeScannerStatuses';
import type { ScanHandler } from './camera/useCodeFilter';
import { ScannerGUI } from './gui/ScannerGUI';
import { guiOf } from './guiOf';
import { LateAnswer } from './LateAnswer';
import type { ScannerMachine, StatusMap } from './ScannerToolkit';
import { SwitchModeOverlay } from './SwitchModeOverlay';
import { useRecentlySeen } from './useRecentlySeen';

const NOTICE_DELAY = 12_000;

type Props = {
  machine: ScannerMachine;
  statusMap: StatusMap;
  onScan: ScanHandler;
  onPhoto: (photo: Photo) => void;
  /** The app has gone to the background. */
  onLeave?: () => void;
};

/** The display stays on while the camera is open. */
function KeepAwake() {
  useKeepAwake();
  return null;
}

/** The camera host with a photo mode, for packages without a barcode. */
export function MLScannerStatuses({ onScan, onPhoto, ...host }: Props) {
  const [isBarcodeless, setIsBarcodeless] = useState(false);
  const [photo, setPhoto] = useState<Photo>();
  const [isCodeInView, noteCode] = useRecentlySeen();
  const { status, goToData, goTo } = host.machine;
  const isIdle = status === SCANNER_STATUSES.IDLE;
  const isBusy = status === SCANNER_STATUSES.BUSY;
  const isAnswerLate = useHasLasted(isBusy, NOTICE_DELAY);
  const onToggleCamera = (isOn: boolean) => setIsBarcodeless(isOn);

  const scanCode: ScanHandler = (...sight) => {
    setPhoto(undefined);
    onScan(...sight);
  };
  function onMediaCaptured(captured: Photo) {
    setPhoto(captured);
    onPhoto(captured);
  }

  return (
    <BarcodeScannerStatuses
      {...host}
      extras={{ isBarcodeless, onToggleCamera, onMediaCaptured }}
      isScanning={isIdle}
      isWaiting={isBusy}
      onScan={scanCode}
      onSight={isBarcodeless ? noteCode : undefined}
      gui={
        <ScannerGUI
          variant={guiOf(status, isBarcodeless, goToData)}
          isBarcodeless={isBarcodeless}
          capturedImage={photo}
        />
      }
    >
      <KeepAwake />
      {isIdle && isBarcodeless && isCodeInView && <SwitchModeOverlay onToggleCamera={onToggleCamera} />}
      {isAnswerLate && <LateAnswer goOn={() => goTo(SCANNER_STATUSES.IDLE)} />}
    </BarcodeScannerStatuses>
  );
}
