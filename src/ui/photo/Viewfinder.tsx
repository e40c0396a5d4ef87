import { useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { isTorchIsOn } from '#/core/device/deviceSelectors';
import { DeviceActions } from '#/core/device/deviceSlice';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { appState } from '#/platform/appState';
import { Camera } from '#/platform/camera';
import { ButtonRounded } from '../button/ButtonRounded';
import { CameraButton } from '../button/CameraButton';
import { TorchButton } from '../button/TorchButton';
import { windowHeight } from '../theme/scaling';
import { colors, inRow } from '../theme/theme';
import { CameraFrame } from './CameraFrame';
import { useCameraTexts } from './useCameraTexts';
import { useCapture, type CaptureProps } from './useCapture';

export type ViewfinderProps = CaptureProps & {
  /** The owner is busy with the last photo. */
  inProgress?: boolean;
  disabled?: boolean;
  withFlashlight?: boolean;
  withInfoButton?: boolean;
  onInfoButtonPress?: () => void;
  withCameraFrame?: boolean;
  cameraFrameText?: string;
  isRoundedCorner?: boolean;
};

/** What the camera sees, with the shutter in reach. While the app is in the background the camera is free for others. */
export function Viewfinder({
  onNewPhoto,
  inProgress = false,
  disabled = false,
  withFlashlight = false,
  withInfoButton = false,
  onInfoButtonPress,
  withCameraFrame = false,
  cameraFrameText,
  isRoundedCorner,
  cameraRef,
}: ViewfinderProps) {
  const text = useText();
  const cameraTexts = useCameraTexts();
  const dispatch = useDispatch();
  const isTorchOn = useSelect(isTorchIsOn);
  const isAppActive = useSyncExternalStore(appState.subscribe, () => appState.current) === 'active';
  const [height, setHeight] = useState(windowHeight);
  const { attachCamera, capture, isCapturing } = useCapture(isAppActive, { onNewPhoto, cameraRef });

  const toggleTorch = () => {
    if (isAppActive) dispatch(isTorchOn ? DeviceActions.turnOffTorch() : DeviceActions.turnOnTorch());
  };

  return (
    <View style={styles.container} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {isAppActive && <Camera ref={attachCamera} texts={cameraTexts} isTorchOn={isTorchOn} style={styles.camera} />}
      {withCameraFrame && (
        <CameraFrame text={cameraFrameText} isRoundedCorner={isRoundedCorner} wrapperViewHeight={height} />
      )}
      <View style={styles.buttons}>
        <View style={[styles.slot, styles.left]}>
          {withFlashlight && <TorchButton enabled={isTorchOn} onPress={toggleTorch} />}
        </View>
        <View style={styles.slot}>
          {/* A photo that the background interrupts never ends, so the shutter doesn't wait for it. */}
          <CameraButton disabled={disabled} inProgress={inProgress || isCapturing} onPress={() => void capture()} />
        </View>
        <View style={[styles.slot, styles.right]}>
          {withInfoButton && (
            <ButtonRounded
              enabled
              iconName="help"
              iconColor={colors.TEXT_GREEN}
              accessibilityLabel={text(messages.app.commons.navigation.help)}
              onPress={onInfoButtonPress}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: 'black' },
  camera: { flex: 1 },
  buttons: { position: 'absolute', bottom: 30, width: '100%', ...inRow },
  slot: { flex: 1, flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 5 },
  left: { justifyContent: 'flex-end' },
  right: { justifyContent: 'flex-start' },
});
