import { CameraView, type BarcodeScanningResult, type BarcodeType } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { createRepeatFilter } from './createRepeatFilter';
import { createReadySignal } from './createReadySignal';
import { toWantedCode } from './toWantedCode';
import type { CameraProps, CodeType } from './types';
import { useCameraLock } from './useCameraLock';

export type * from './types';

const NATIVE_TYPES: Record<CodeType, BarcodeType> = {
  qr: 'qr',
  'ean-13': 'ean13',
  'ean-8': 'ean8',
  'upc-a': 'upc_a',
  'upc-e': 'upc_e',
  'code-128': 'code128',
  'code-39': 'code39',
  codabar: 'codabar',
  itf: 'itf14',
  'data-matrix': 'datamatrix',
};

/**
 * The camera's largest zoom to this power, which is about 2: the main lens of newer iPhones is sharp from 16 to 20 cm
 * on, where a package's code would be small in the frame. No phone has tried it yet.
 */
const ZOOM_FOR_CODES = 0.14;

/** The phone's back camera. */
export function Camera({ isActive = true, ...props }: Partial<CameraProps>) {
  const { codeTypes = [], unneeded = [] } = props;
  if (!isActive) return <View style={props.style} />;
  if (Platform.OS === 'ios') return <OpenCamera {...props} zoom={props.isForCodes ? ZOOM_FOR_CODES : 0} />;
  // Android reports one code of each picture, of the types that were wanted when the camera opened.
  const sought = codeTypes.filter((type) => !unneeded.includes(type));
  return <OpenCamera key={sought.join()} {...props} codeTypes={sought} />;
}

/**
 * `CameraView` chooses its format by itself, and has no frame rate to set: it looks for codes in the largest pictures
 * that an Android phone gives, and in those of an iPhone's photo mode.
 */
function OpenCamera({
  ref,
  zoom = 0,
  isTorchOn = false,
  codeTypes = [],
  onCode,
  onReady,
  onError,
  style,
}: Partial<CameraProps> & { zoom?: number }) {
  const view = useRef<CameraView>(null);
  const hasLock = useCameraLock();
  const [isNew] = useState(createRepeatFilter);
  const [isRunning, setIsRunning] = useState(false);
  const [readySignal] = useState(createReadySignal);
  useEffect(() => () => readySignal.settle(new Error('The camera has closed')), [readySignal]);

  useImperativeHandle(
    ref,
    () => ({
      // Before the camera runs, an iPhone would end the app, and an Android phone never answer.
      async takePhoto({ quality = 0.9 } = {}) {
        await readySignal.wait();
        if (!view.current) throw new Error('The camera is not open');
        const { uri, width, height } = await view.current.takePictureAsync({ quality, shutterSound: false });
        return { path: uri, width, height };
      },
    }),
    [readySignal],
  );

  // On Android `data` is a text for display, which leaves out parts of some codes.
  function report({ type: nativeType, data, raw }: BarcodeScanningResult) {
    // iOS calls a UPC-A "ean13" also where that is not looked for.
    const type = [...codeTypes, 'ean-13' as const].find((candidate) => NATIVE_TYPES[candidate] === nativeType);
    const code = type && toWantedCode({ type, value: raw ?? data }, codeTypes);
    if (code && onCode && isNew(code)) onCode(code);
  }

  return (
    <View style={[style, styles.frame]}>
      {hasLock && (
        <CameraView
          ref={view}
          facing="back"
          // What the package sets up before would undo it.
          zoom={isRunning ? zoom : 0}
          enableTorch={isTorchOn}
          // An iPhone's torch may stay off after a flash, and the scanner goes on after a photo.
          flash={isTorchOn && !codeTypes.length ? 'on' : 'off'}
          animateShutter={false}
          barcodeScannerSettings={{ barcodeTypes: codeTypes.map((type) => NATIVE_TYPES[type]) }}
          // Set also while nobody listens: Android restarts the camera whenever the handler comes or goes.
          onBarcodeScanned={codeTypes.length ? report : undefined}
          onCameraReady={() => {
            readySignal.settle();
            setIsRunning(true);
            onReady?.();
          }}
          onMountError={({ message }) => {
            const error = new Error(message);
            readySignal.settle(error);
            onError?.(error);
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  /**
   * An iPhone's camera stops for good when React Native moves its view among others, and an Android phone's view stays
   * as long as it is touched.
   */
  frame: { pointerEvents: 'none' },
});
