import { useEffect, useEffectEvent, useImperativeHandle, type CSSProperties } from 'react';
import { imageTools } from '../imageTools';
import { showNotice } from '../shared/showNotice';
import { heldPicture, type Held } from './heldPicture';
import type { CameraProps, CodeType, ScannedCode } from './types';
import { watchStill } from './watchStill';

type Props = Pick<CameraProps, 'ref' | 'texts' | 'codeTypes' | 'isForCodes' | 'onCode' | 'onError'> & { picture: Held };

/** A held picture is all that the camera sees, until its code is taken or it is photographed. */
export function StillPicture({ ref, texts, picture, codeTypes = [], isForCodes = false, onCode, onError }: Props) {
  const reportCode = useEffectEvent((code: ScannedCode) => onCode?.(code));
  /** Whoever takes photos needs no code: the picture stays for the shutter. */
  const reportNoCode = useEffectEvent(() => {
    if (isForCodes) showNotice(texts.noCode);
    return isForCodes;
  });
  const reportError = useEffectEvent((error: Error) => {
    showNotice(texts.unreadable);
    onError?.(error);
  });
  const wantedTypes = onCode ? codeTypes.join() : '';

  useImperativeHandle(ref, () => ({
    async takePhoto({ quality = 0.9 } = {}) {
      try {
        return await imageTools.edit(picture.address, { quality });
      } catch (error) {
        showNotice(texts.unreadable);
        throw error;
      } finally {
        heldPicture.putAway(picture);
      }
    },
  }));

  useEffect(() => {
    if (!wantedTypes) return;
    return watchStill(picture.file, wantedTypes.split(',') as CodeType[], {
      onCode: reportCode,
      onNoCode: reportNoCode,
      onError: reportError,
      onDone: () => heldPicture.putAway(picture),
    });
  }, [picture, wantedTypes, isForCodes]);

  return <img src={picture.address} alt={texts.held} style={fill} />;
}

const fill: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'contain',
  background: 'black',
};
