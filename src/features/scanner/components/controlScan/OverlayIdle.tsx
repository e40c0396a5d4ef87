import { StyleSheet, View } from 'react-native';
import { SIDES } from '#/core/limits';
import { navigatePush } from '#/core/navigation/navigationService';
import { RECYCLING_BAG } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Overlay } from '#/ui/blocks/Overlay';
import { RecyclingBag } from '#/ui/button/RecyclingBag';
import { TorchButton } from '#/ui/button/TorchButton';
import { inRow, sizes } from '#/ui/theme/theme';
import {
  selectRecyclingBagInProgress,
  selectRecyclingBagItemsAmount,
  selectTutorialConfirmScanGuiSeen,
} from '../../scannerSelectors';
import { BarcodeDrawing } from '../drawings/BarcodeDrawing';
import { TutorialScannerGUI } from '../gui/TutorialScannerGUI';
import type { ControlScanToolkit } from './ControlScanToolkit';
import { SlideIn } from './SlideIn';

/** The camera waits for one of the packages in the bag. */
export function OverlayIdle(toolkit: ControlScanToolkit) {
  const text = useText();
  const wasTutorialSeen = useSelect(selectTutorialConfirmScanGuiSeen);
  return (
    <Overlay style={styles.overlay}>
      {!wasTutorialSeen && (
        <TutorialScannerGUI source={BarcodeDrawing}>
          {text(messages.app.scannerComponent.confirmScan.GUI.note)}
        </TutorialScannerGUI>
      )}
      <ScannerToolbar {...toolkit} />
    </Overlay>
  );
}

function ScannerToolbar({ isTorchOn, setTorch }: ControlScanToolkit) {
  const amount = useSelect(selectRecyclingBagItemsAmount);
  const isLoading = useSelect(selectRecyclingBagInProgress);
  return (
    <SlideIn side={SIDES.BOTTOM}>
      <View style={styles.toolbar}>
        <RecyclingBag value={amount} inProgress={isLoading} onPress={() => navigatePush(RECYCLING_BAG)} />
        <TorchButton
          enabled={isTorchOn}
          analyticsEvent={ANALYTICS_EVENTS.CLICK_SCANNER_FLASHLIGHT}
          onPress={() => setTorch(!isTorchOn)}
        />
      </View>
    </SlideIn>
  );
}

const styles = StyleSheet.create({
  overlay: { justifyContent: 'flex-end', gap: sizes.SPACING_M },
  toolbar: { ...inRow, justifyContent: 'space-between', padding: sizes.SPACING_BASE },
});
