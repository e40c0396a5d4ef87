import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Camera, type CameraHandle, type CameraProps } from '#/platform/camera';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useCameraTexts } from '#/ui/photo/useCameraTexts';
import { CODE_TYPES } from './useCodeFilter';

export type CodeProps = Pick<CameraProps, 'isForCodes' | 'unneeded' | 'onCode'>;

type Props = PropsWithChildren<
  CodeProps & {
    innerRef?: Ref<CameraHandle>;
    isTorchOn: boolean;
    /** In the middle of the camera's picture. */
    gui: ReactNode;
  }
>;

const report = (fullError: Error) =>
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_CAMERA_ERROR, { fullError });

/** The back camera, with whatever lies over its picture. */
export function VisionScanner({ innerRef, gui, children, ...camera }: Props) {
  const texts = useCameraTexts();
  return (
    <View style={styles.scanner}>
      <Camera
        {...camera}
        ref={innerRef}
        texts={texts}
        codeTypes={CODE_TYPES}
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
