import { useImperativeHandle, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOnSandboxPage } from '../shared/sandboxPage';
import { showNotice } from '../shared/showNotice';
import { usePageValue } from '../shared/usePageValue';
import { heldPicture } from './heldPicture';
import { LivePicture } from './LivePicture';
import { PicturePicker } from './PicturePicker';
import { StillPicture } from './StillPicture';
import type { CameraHandle, CameraProps } from './types';
import { useCameraStream } from './useCameraStream';

export type * from './types';

/**
 * The back camera of the phone that the browser runs on. Where there is none, its place offers to pick a picture.
 * A picture that is held before it hides all else.
 */
export function Camera({ ref, isActive = true, style, ...props }: CameraProps) {
  const { nothingHeld } = props.texts;
  const mayOpen = usePageValue('webcam') ?? !isOnSandboxPage;
  const stream = useCameraStream(isActive && mayOpen, props.onError);
  const picture = useSyncExternalStore(heldPicture.subscribe, heldPicture.get);
  const live = useRef<CameraHandle>(null);
  const still = useRef<CameraHandle>(null);

  useImperativeHandle(
    ref,
    () => ({
      async takePhoto(options) {
        const sight = still.current ?? live.current;
        if (sight) return sight.takePhoto(options);
        showNotice(nothingHeld);
        throw new Error('The camera sees nothing');
      },
    }),
    [nothingHeld],
  );

  return (
    <View style={[styles.place, style]}>
      {stream && <LivePicture {...props} ref={live} stream={stream} onCode={picture ? undefined : props.onCode} />}
      {isActive && picture && <StillPicture {...props} ref={still} picture={picture} />}
      {isActive && !picture && (stream === null || !mayOpen) && <PicturePicker texts={props.texts} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', backgroundColor: 'black' },
});
