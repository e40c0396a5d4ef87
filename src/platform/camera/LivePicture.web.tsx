import { useEffect, useEffectEvent, useImperativeHandle, useRef, type CSSProperties } from 'react';
import type { CameraProps, CodeType, ScannedCode } from './types';
import { toPhoto } from './toPhoto';
import { watchCodes } from './watchCodes';

type Props = Omit<CameraProps, 'isActive' | 'style'> & { stream: MediaStream };

/** What an open camera sees. */
export function LivePicture({ ref, stream, isTorchOn = false, codeTypes = [], onCode, onReady, onError }: Props) {
  const video = useRef<HTMLVideoElement>(null);
  const reportCode = useEffectEvent((code: ScannedCode) => onCode?.(code));
  const reportError = useEffectEvent((error: Error) => onError?.(error));
  const wantedTypes = onCode ? codeTypes.join() : '';

  useImperativeHandle(
    ref,
    () => ({
      async takePhoto({ quality } = {}) {
        if (!video.current) throw new Error('The camera is not open');
        return toPhoto(await createImageBitmap(video.current), quality);
      },
    }),
    [],
  );

  useEffect(() => {
    video.current!.srcObject = stream;
  }, [stream]);

  useEffect(() => {
    const torch = { torch: isTorchOn } as MediaTrackConstraintSet;
    // Cameras without a torch refuse.
    stream
      .getVideoTracks()[0]
      ?.applyConstraints({ advanced: [torch] })
      .catch(() => undefined);
  }, [stream, isTorchOn]);

  useEffect(() => {
    if (!wantedTypes) return;
    return watchCodes(video.current!, wantedTypes.split(',') as CodeType[], reportCode, reportError);
  }, [wantedTypes]);

  return <video ref={video} autoPlay muted playsInline onPlaying={onReady} style={fill} />;
}

const fill: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' };
