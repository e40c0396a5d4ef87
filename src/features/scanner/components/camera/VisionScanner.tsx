import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Camera, type CameraHandle, type CameraProps, type CodeType } from '#/platform/camera';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useCameraTexts } from '#/ui/photo/useCameraTexts';

const CODE_TYPES: CodeType[] = [
  'qr',
  'ean-13',
  'code-128',
  'data-matrix',
  'ean-8',
  'upc-e',
  'itf',
  'upc-a',
  'code-39',
  'codabar',
];

type Props = PropsWithChildren<{
  innerRef?: Ref<CameraHandle>;
  isTorchOn: boolean;
  onScan: CameraProps['onCode'];
  /** In the middle of the camera's picture. */
  gui: ReactNode;
}>;

const report = (fullError: Error) =>
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_CAMERA_ERROR, { fullError });

/** The back camera, with whatever lies over its picture. */
export function VisionScanner({ innerRef, isTorchOn, onScan, gui, children }: Props) {
  const texts = useCameraTexts();
  return (
    <View style={styles.scanner}>
      <Camera
        ref={innerRef}
        texts={texts}
        isTorchOn={isTorchOn}
        codeTypes={CODE_TYPES}
        onCode={onScan}
        onError={report}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.gui}>{gui}</View>
      {children}
    </View>
  );
}

const BOTTOM_BAND = 50;

const styles = StyleSheet.create({
  scanner: { flex: 1, overflow: 'hidden', backgroundColor: 'black' },
  gui: {
    ...StyleSheet.absoluteFill,
    bottom: BOTTOM_BAND,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
