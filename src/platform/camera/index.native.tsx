import { CameraView, type BarcodeType } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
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

const typeOf = (nativeType: string) =>
  (Object.keys(NATIVE_TYPES) as CodeType[]).find((type) => NATIVE_TYPES[type] === nativeType);

/** The phone's back camera. */
export function Camera({
  ref,
  isActive = true,
  isTorchOn = false,
  codeTypes = [],
  onCode,
  onReady,
  onError,
  style,
}: CameraProps) {
  const view = useRef<CameraView>(null);

  useImperativeHandle(ref, () => ({
    async takePhoto({ quality = 0.9 } = {}) {
      if (!view.current) throw new Error('The camera is not open');
      const { uri, width, height } = await view.current.takePictureAsync({ quality, shutterSound: false });
      return { path: uri, width, height };
    },
  }));

  if (!isActive) return <View style={style} />;
  return (
    <CameraView
      ref={view}
      facing="back"
      enableTorch={isTorchOn}
      animateShutter={false}
      barcodeScannerSettings={{ barcodeTypes: codeTypes.map((type) => NATIVE_TYPES[type]) }}
      onBarcodeScanned={
        onCode && codeTypes.length
          ? ({ data, type: nativeType }) => {
              const type = typeOf(nativeType);
              if (type) onCode({ value: data, type });
            }
          : undefined
      }
      onCameraReady={onReady}
      onMountError={({ message }) => onError?.(new Error(message))}
      style={style}
    />
  );
}
