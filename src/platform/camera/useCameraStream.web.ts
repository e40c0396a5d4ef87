import { useEffect, useEffectEvent, useState } from 'react';

const BACK_CAMERA: MediaStreamConstraints = {
  video: { facingMode: { ideal: 'environment' }, width: { ideal: 1920 }, height: { ideal: 1080 } },
};

const isNoCamera = (error: unknown) => error instanceof DOMException && error.name === 'NotFoundError';

async function openCamera(): Promise<MediaStream | null> {
  try {
    return (await globalThis.navigator?.mediaDevices?.getUserMedia(BACK_CAMERA)) ?? null;
  } catch (error) {
    if (isNoCamera(error)) return null;
    throw error;
  }
}

/**
 * The back camera's stream while it is wanted, undefined while it opens, and null where there is none to be had.
 * The camera is released as soon as it is no longer wanted.
 */
export function useCameraStream(isWanted: boolean, onError?: (error: Error) => void): MediaStream | null | undefined {
  const [stream, setStream] = useState<MediaStream | null>();
  const report = useEffectEvent((error: Error) => onError?.(error));

  useEffect(() => {
    if (!isWanted) return;
    let isOver = false;
    const opening = openCamera();
    opening.then(
      (opened) => {
        if (!isOver) setStream(opened);
      },
      (error: Error) => {
        if (isOver) return;
        setStream(null);
        report(error);
      },
    );
    return () => {
      isOver = true;
      opening.then(
        (opened) => opened?.getTracks().forEach((track) => track.stop()),
        () => undefined,
      );
      setStream(undefined);
    };
  }, [isWanted]);

  return stream;
}
