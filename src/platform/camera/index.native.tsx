import { CameraView, type BarcodeScanningResult, type BarcodeType } from 'expo-camera';
import { useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { createRepeatFilter } from './createRepeatFilter';
import { toWantedCode } from './toWantedCode';
import type { CameraProps, CodeType } from './types';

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
 * The phone's back camera. `CameraView` chooses its format by itself, and has no frame rate to set: it looks for codes
 * in the largest pictures that an Android phone gives, and in those of an iPhone's photo mode.
 */
export function Camera({
  ref,
  isActive = true,
  isTorchOn = false,
  codeTypes = [],
  onCode,
  onReady,
  onError,
  style,
}: Partial<CameraProps>) {
  const view = useRef<CameraView>(null);
  const [isNew] = useState(createRepeatFilter);

  useImperativeHandle(
    ref,
    () => ({
      async takePhoto({ quality = 0.9 } = {}) {
        if (!view.current) throw new Error('The camera is not open');
        const { uri, width, height } = await view.current.takePictureAsync({ quality, shutterSound: false });
        return { path: uri, width, height };
      },
    }),
    [],
  );

  // On Android `data` is a text for display, which leaves out parts of some codes.
  function report({ type: nativeType, data, raw }: BarcodeScanningResult) {
    // iOS calls a UPC-A "ean13" also where that is not looked for.
    const type = [...codeTypes, 'ean-13' as const].find((candidate) => NATIVE_TYPES[candidate] === nativeType);
    const code = type && toWantedCode({ type, value: raw ?? data }, codeTypes);
    if (code && onCode && isNew(code)) onCode(code);
  }

  if (!isActive) return <View style={style} />;
  return (
    <CameraView
      ref={view}
      facing="back"
      enableTorch={isTorchOn}
      animateShutter={false}
      barcodeScannerSettings={{ barcodeTypes: codeTypes.map((type) => NATIVE_TYPES[type]) }}
      // Set also while nobody listens: Android restarts the camera whenever the handler comes or goes.
      onBarcodeScanned={codeTypes.length ? report : undefined}
      onCameraReady={onReady}
      onMountError={({ message }) => onError?.(new Error(message))}
      style={style}
    />
  );
}
