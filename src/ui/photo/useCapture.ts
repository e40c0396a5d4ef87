import { useEffect, useRef, useState } from 'react';
import type { CameraHandle, Photo } from '#/platform/camera';
import { imageTools } from '#/platform/imageTools';
import { removePhoto } from '#/platform/removeDocument';
import { reportingOnce } from '#/services/crashReports/reportingOnce';
import { replaceByScaledDown } from './replaceByScaledDown';

export type CapturedPhoto = {
  img: Photo & {
    uri: string;
    /** The whole file, without a data address's header. */
    base64: string;
  };
};

/** In pixels. A receipt can be read, and is not on its way for minutes. An iPhone's are wider, and so drawn upright. */
const WIDEST = 2000;

const report = reportingOnce();

async function takePhoto(camera: CameraHandle): Promise<CapturedPhoto['img']> {
  const photo = await camera.takePhoto();
  const uri = photo.path.startsWith('/') ? `file://${photo.path}` : photo.path;
  const img = await replaceByScaledDown({ ...photo, uri }, WIDEST);
  return { ...img, base64: await imageTools.toBase64(img.uri) };
}

export type CaptureProps = {
  onNewPhoto?: (photo: CapturedPhoto) => void;
  /** Gets the camera when it opens, and null when it closes. */
  cameraRef?: (camera: CameraHandle | null) => void;
};

/** Takes one photo at a time. One that arrives after the camera has closed is dropped. */
export function useCapture(isOpen: boolean, { onNewPhoto, cameraRef }: CaptureProps) {
  const camera = useRef<CameraHandle>(null);
  const running = useRef<symbol>(undefined);
  const [isCapturing, setIsCapturing] = useState(false);

  useEffect(
    () => () => {
      running.current = undefined;
      setIsCapturing(false);
    },
    [isOpen],
  );

  const attachCamera = (handle: CameraHandle | null) => {
    camera.current = handle;
    cameraRef?.(handle);
  };

  async function capture() {
    if (!camera.current || running.current) return;
    const own = Symbol('capture');
    running.current = own;
    setIsCapturing(true);
    // The preview stays after a failure, and the user can press again.
    const img = await takePhoto(camera.current).catch((failure) => {
      // A camera that closes gives no photo either.
      if (running.current === own) report(failure);
      return null;
    });
    if (running.current !== own) return removePhoto(img?.uri);
    running.current = undefined;
    setIsCapturing(false);
    if (img) onNewPhoto?.({ img });
  }

  return { attachCamera, capture, isCapturing };
}
