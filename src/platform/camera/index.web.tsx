import { StyleSheet, View } from 'react-native';
import type { CameraProps } from './types';
import { LivePicture } from './LivePicture';
import { PickedPicture } from './PickedPicture';
import { useCameraStream } from './useCameraStream';

export type * from './types';

/** The back camera of the phone that the browser runs on. Where there is none, its place offers to pick a picture. */
export function Camera({ isActive = true, style, ...props }: CameraProps) {
  const stream = useCameraStream(isActive, props.onError);
  return (
    <View style={[styles.place, style]}>
      {stream && <LivePicture stream={stream} {...props} />}
      {stream === null && <PickedPicture {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', backgroundColor: 'black' },
});
