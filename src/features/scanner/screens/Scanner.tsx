import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { SCANNER_STATUSES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { RateBannerModal } from '#/features/problemReport/components/RateBannerModal';
import { useKeepAwake } from '#/platform/useKeepAwake';
import { scale, windowWidth } from '#/ui/theme/scaling';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { ChangeCountryBS } from '../components/ChangeCountryBS';
import { ScannerGamificationHeader } from '../components/comingFeatures';
import { DoneScanningButton } from '../components/DoneScanningButton';
import { MLScannerStatuses } from '../components/MLScannerStatuses';
import { OverlayIdleML } from '../components/OverlayIdleML';
import { OverlayScanError } from '../components/OverlayScanError';
import { OverlayScanSuccess } from '../components/OverlayScanSuccess';
import { ProductPreviewV2 } from '../components/ProductPreviewV2';
import type { StatusMap } from '../components/ScannerToolkit';
import { useDemoScan } from '../components/useDemoScan';
import { useIsInFront } from '../components/useIsInFront';
import { useScannerStatus } from '../components/useScannerStatus';
import { useScans } from '../components/useScans';
import { selectIsFeedbackModalVisible } from '../scannerSelectors';
import { ScannerActions2 } from '../scannerSlice';

const { IDLE, BUSY, SCAN_SUCCESS, SCAN_ERROR } = SCANNER_STATUSES;

const OVERLAYS: StatusMap = {
  [IDLE]: OverlayIdleML,
  [SCAN_SUCCESS]: OverlayScanSuccess,
  [SCAN_ERROR]: OverlayScanError,
};

/** The heart of the app: point the camera at a package, and see what it is worth. */
export const Scanner = withStatusBarColor(() => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isSignedIn = useSelect(selectIsAuthSuccess);
  const isFeedbackOpen = useSelect(selectIsFeedbackModalVisible);
  const [isBarcodeless, setIsBarcodeless] = useState(false);
  const { status, goToData, goTo } = useScannerStatus();
  const { scanCode, scanPhoto } = useScans(status, goTo);
  useKeepAwake();

  useEffect(() => {
    if (isSignedIn) dispatch(ScannerActions2.initScannerPage());
  }, [dispatch, isSignedIn]);

  const closeFeedback = () => void dispatch(ScannerActions2.setIsFeedbackModalVisible(false));

  const isInFront = useIsInFront(() => {
    if (isFocused && status !== IDLE) goTo(IDLE);
    else if (isFeedbackOpen) closeFeedback();
  });

  /** What was shown has been seen. An answer still on its way is there when the user comes back. */
  const leave = useEffectEvent(() => {
    if (status !== BUSY) goTo(IDLE);
  });
  useEffect(() => (isFocused ? () => leave() : undefined), [isFocused]);

  const isDemoPending = useDemoScan();
  if (isDemoPending) return null;

  return (
    <View style={styles.screen}>
      <ScannerGamificationHeader />
      <View style={styles.camera}>
        {isFocused && isInFront && (
          <MLScannerStatuses
            {...{ status, goToData, goTo, isBarcodeless }}
            statusMap={OVERLAYS}
            onToggleCamera={setIsBarcodeless}
            onScan={scanCode}
            onPhoto={scanPhoto}
          />
        )}
        <View style={styles.top}>
          <View style={styles.preview}>
            <ProductPreviewV2 />
          </View>
          <DoneScanningButton />
        </View>
      </View>
      <RateBannerModal isVisible={isFeedbackOpen} onClosePress={closeFeedback} />
      <ChangeCountryBS />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  camera: { flex: 1, backgroundColor: 'black' },
  top: {
    position: 'absolute',
    top: scale(20),
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: 10,
    pointerEvents: 'box-none',
  },
  preview: { width: windowWidth / 2 },
});
