import { useIsFocused } from '@react-navigation/native';
import { useRef, useState, type ComponentType, type PropsWithChildren, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CameraHandle, ScannedCode } from '#/platform/camera';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { PERMISSION_TYPES_FOR_HOC } from '#/services/permissions/gateKinds';
import { WithPermissions } from '#/ui/permissions/WithPermissions';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { useCodeFilter, type ScanHandler } from './useCodeFilter';
import { useIsSettledInForeground } from './useIsSettledInForeground';
import type { StatusMachine } from './useStatusMachine';
import { VisionScanner, type CodeProps } from './VisionScanner';

/** What the overlay of a status can see and do on every camera screen. */
export type CameraToolkit<Status, Data> = StatusMachine<Status, Data> & {
  isTorchOn: boolean;
  setTorch: (isOn: boolean) => void;
  innerRef: RefObject<CameraHandle | null>;
};

type ViewProps<Status extends string, Data, Extras> = PropsWithChildren<{
  machine: StatusMachine<Status, Data>;
  /** What lies over the camera in each status. */
  statusMap: Partial<Record<Status, ComponentType<CameraToolkit<Status, Data> & Extras>>>;
  /** What the screen adds to the toolkit. */
  extras: Extras;
  /** In the middle of the camera's picture. */
  gui: ReactNode;
}>;

type Props<Status extends string, Data, Extras> = ViewProps<Status, Data, Extras> & {
  /** Whether codes are welcome. Under a sheet none is read all the same. */
  isScanning: boolean;
  /** For the answer to a scan, while hands may stray from the package. */
  isWaiting: boolean;
  /** Hears of a package once, however long it stays in view. */
  onScan: ScanHandler;
  /** In place of `onScan`, where photos are taken: hears of every code, over and over. */
  onSight?: (code: ScannedCode) => void;
  /** The app has gone to the background. */
  onLeave?: () => void;
};

const CameraGate: ComponentType<PropsWithChildren> = WithPermissions({
  permissions: [{ type: PERMISSION_TYPES_FOR_HOC.CAMERA, required: true, fullScreen: true }],
  onAnswer(type, status) {
    const decision = status === 'granted' ? 'approve' : 'reject';
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.PERMISSIONS, { type, origin: 'scanner', decision });
  },
})(({ children }: PropsWithChildren) => children);

/** The host of every screen that reads codes: the camera, while it is allowed and seen, under the status's overlay. */
export function BarcodeScannerStatuses<Status extends string, Data, Extras extends object>({
  isScanning,
  isWaiting,
  onScan,
  onSight,
  onLeave,
  ...view
}: Props<Status, Data, Extras>) {
  const isFocused = useIsFocused();
  const isInForeground = useIsSettledInForeground(onLeave);
  const isCovered = useIsCovered();
  const isSeen = isFocused && isInForeground;
  const isLooking = isScanning && isSeen && !isCovered;
  const { hear, unneeded } = useCodeFilter(isSeen && !isWaiting, isLooking && !onSight, onScan);

  if (!isSeen) return <View style={styles.off} />;
  return (
    <CameraGate>
      <OpenCamera {...view} isForCodes={!onSight} unneeded={unneeded} onCode={isLooking && onSight ? onSight : hear} />
    </CameraGate>
  );
}

/** Each opening starts with the torch off. */
function OpenCamera<Status extends string, Data, Extras extends object>({
  machine,
  statusMap,
  extras,
  children,
  ...view
}: ViewProps<Status, Data, Extras> & CodeProps) {
  const camera = useRef<CameraHandle>(null);
  const [isTorchOn, setTorch] = useState(false);
  const StatusOverlay: ComponentType<CameraToolkit<Status, Data> & Extras> | undefined = statusMap[machine.status];
  return (
    <VisionScanner {...view} innerRef={camera} isTorchOn={isTorchOn}>
      {StatusOverlay && (
        <StatusOverlay {...extras} {...machine} isTorchOn={isTorchOn} setTorch={setTorch} innerRef={camera} />
      )}
      {children}
    </VisionScanner>
  );
}

const styles = StyleSheet.create({ off: { flex: 1, backgroundColor: 'black' } });
