import { useRef, useState, type ComponentType } from 'react';
import { SCANNER_STATUSES } from '#/core/constants';
import type { CameraHandle, Photo, ScannedCode } from '#/platform/camera';
import { PERMISSION_TYPES_FOR_HOC } from '#/services/permissions/gateKinds';
import { WithPermissions } from '#/ui/permissions/WithPermissions';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { guiOf } from './guiOf';
import { ScannerGUI } from './gui/ScannerGUI';
import type { GoTo, ScannerStatus, StatusData, StatusMap } from './ScannerToolkit';
import { SwitchModeOverlay } from './SwitchModeOverlay';
import { useSighting } from './useSighting';
import { VisionScanner } from './VisionScanner';

type Props = {
  status: ScannerStatus;
  goToData: StatusData | null;
  goTo: GoTo;
  /** What lies over the camera in each status. */
  statusMap: StatusMap;
  isBarcodeless: boolean;
  onToggleCamera: (isBarcodeless: boolean) => void;
  onScan: (code: ScannedCode) => void;
  onPhoto: (photo: Photo) => void;
};

function ScannerHost({ status, goToData, goTo, statusMap, isBarcodeless, onToggleCamera, onScan, onPhoto }: Props) {
  const camera = useRef<CameraHandle>(null);
  const [isTorchOn, setTorch] = useState(false);
  const [photo, setPhoto] = useState<Photo>();
  const [isCodeInView, noteCode] = useSighting();

  const isIdle = status === SCANNER_STATUSES.IDLE;
  const isCovered = useIsCovered();
  const StatusOverlay = statusMap[status];

  function onMediaCaptured(captured: Photo) {
    setPhoto(captured);
    onPhoto(captured);
  }

  return (
    <VisionScanner
      innerRef={camera}
      isTorchOn={isTorchOn}
      onScan={isIdle && !isCovered ? (isBarcodeless ? noteCode : onScan) : undefined}
      gui={
        <ScannerGUI
          variant={guiOf(status, isBarcodeless, goToData)}
          isBarcodeless={isBarcodeless}
          capturedImage={isBarcodeless ? photo : undefined}
        />
      }
    >
      {StatusOverlay && (
        <StatusOverlay
          {...{ goToData, goTo, isTorchOn, setTorch, isBarcodeless, onToggleCamera, onMediaCaptured }}
          innerRef={camera}
        />
      )}
      {isIdle && isBarcodeless && isCodeInView && <SwitchModeOverlay onToggleCamera={onToggleCamera} />}
    </VisionScanner>
  );
}

/** The scanner's camera and, over it, what its status calls for. */
export const MLScannerStatuses: ComponentType<Props> = WithPermissions({
  permissions: [{ type: PERMISSION_TYPES_FOR_HOC.CAMERA, required: true, fullScreen: true }],
})(ScannerHost);
