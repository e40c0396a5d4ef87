import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Overlay } from '#/ui/blocks/Overlay';
import { ButtonRounded } from '#/ui/button/ButtonRounded';
import { TorchButton } from '#/ui/button/TorchButton';
import { colors, sizes } from '#/ui/theme/theme';
import { useFetchedBag } from '../useFetchedBag';
import { CameraToggle } from './CameraToggle';
import { CaptureButton } from './CaptureButton';
import { DummyScanBS } from './DummyScanBS';
import { controlBackground } from './controlBackground';
import { IntroductionModal } from './IntroductionModal';
import type { ScannerToolkit } from './ScannerToolkit';

/** The controls of a scanner that waits for something to scan. */
export function OverlayIdleML({
  innerRef,
  isTorchOn,
  setTorch,
  isBarcodeless,
  onToggleCamera,
  onMediaCaptured,
}: ScannerToolkit) {
  const text = useText();
  // A scan may have failed together with the bag, which is then asked for again.
  useFetchedBag();
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const closeHelp = () => setIsHelpOpen(false);
  const origin = isBarcodeless ? 'barcodeless' : 'barcode';
  return (
    <Overlay>
      <View style={[styles.corner, styles.left]}>
        <ButtonRounded
          iconName="info"
          styleWrapper={controlBackground}
          accessibilityLabel={text(messages.app.commons.navigation.help)}
          analyticsEvent={ANALYTICS_EVENTS.CLICK_SCANS_SCAN_INFO}
          analyticsEventPayload={{ origin }}
          onPress={() => setIsHelpOpen(true)}
        />
        <TorchButton
          enabled={isTorchOn}
          styleWrapper={!isTorchOn && controlBackground}
          iconActiveColor={colors.BACKGROUND_GREEN_MEDIUM}
          analyticsEvent={ANALYTICS_EVENTS.CLICK_SCANNER_FLASHLIGHT}
          analyticsEventPayload={{ origin }}
          onPress={() => setTorch(!isTorchOn)}
        />
      </View>
      <View style={[styles.corner, styles.right]}>
        <CameraToggle value={isBarcodeless} onToggle={onToggleCamera} />
      </View>
      {isBarcodeless && <CaptureButton cameraRef={innerRef} onMediaCaptured={onMediaCaptured} style={styles.shutter} />}
      <IntroductionModal isVisible={isHelpOpen && isBarcodeless} handleClosePress={closeHelp} />
      <DummyScanBS isVisible={isHelpOpen && !isBarcodeless} onClose={closeHelp} />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', bottom: sizes.SPACING_M, gap: sizes.SPACING_S },
  left: { left: sizes.SPACING_BASE },
  right: { right: sizes.SPACING_BASE },
  shutter: { position: 'absolute', bottom: 20, alignSelf: 'center' },
});
