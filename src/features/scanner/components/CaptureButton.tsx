import { useState, type RefObject } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectIsBarcodelessTooltipVisible } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import type { CameraHandle, Photo } from '#/platform/camera';
import { silent } from '#/platform/screenReader';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Touchable } from '#/ui/button/Touchable';
import { Loader } from '#/ui/Loader';
import { circle, disc, windowWidth } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';
import { ButtonTooltip } from '#/ui/tooltip/ButtonTooltip';
import { controlBackground } from './controlBackground';

const CAPTURE_BUTTON_SIZE = 65;
const PHOTO = { quality: 0.9 };

const { BARCODELESS_SCANNING_CAPTURE_IMAGE, BARCODELESS_SCANNING_CAPTURE_IMAGE_ERROR } = ANALYTICS_EVENTS;

type Props = ViewProps & {
  cameraRef: RefObject<CameraHandle | null>;
  onMediaCaptured: (photo: Photo) => void;
};

/** The shutter. A bubble explains it until the first photo is taken. */
export function CaptureButton({ cameraRef, onMediaCaptured, ...props }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const isTooltipVisible = useSelect(selectIsBarcodelessTooltipVisible);
  const [isCapturing, setIsCapturing] = useState(false);

  async function capture() {
    setIsCapturing(true);
    try {
      if (!cameraRef.current) throw new Error('Camera ref is null!');
      const photo = await cameraRef.current.takePhoto(PHOTO);
      void AnalyticsService.sendEvent(BARCODELESS_SCANNING_CAPTURE_IMAGE, {});
      onMediaCaptured(photo);
      dispatch(AppSettingsActions.setBarcodelessTooltipVisible(false));
    } catch (error) {
      void AnalyticsService.sendEvent(BARCODELESS_SCANNING_CAPTURE_IMAGE_ERROR, { error });
    } finally {
      setIsCapturing(false);
    }
  }

  return (
    <View {...props}>
      <View {...silent} style={styles.tooltip}>
        <ButtonTooltip isVisible={isTooltipVisible} tooltipText={text(messages.app.scanner.barcodeless.tooltip)} />
      </View>
      <Touchable
        accessibilityLabel={text(messages.app.cashback.takePhoto)}
        aria-busy={isCapturing}
        disabled={isCapturing}
        onPress={capture}
        style={styles.ring}
      >
        <View style={styles.disc}>{isCapturing && <Loader color={colors.TEXT_GREEN} />}</View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  tooltip: {
    position: 'absolute',
    bottom: CAPTURE_BUTTON_SIZE + 20,
    alignSelf: 'center',
    width: windowWidth / 2,
    alignItems: 'center',
  },
  ring: {
    ...controlBackground,
    ...disc(CAPTURE_BUTTON_SIZE),
    borderWidth: 3.25,
    borderColor: colors.BACKGROUND_WHITE,
  },
  disc: { ...circle(50), justifyContent: 'center', backgroundColor: colors.BACKGROUND_WHITE },
});
